/*
 * Passes navigation commands to the host and guards the ones that open screens with a lock per
 * command type. A lock ends when the host reports completion, when the command fails, or after a
 * timeout, so a lost completion can't block navigation for good. On Android, a push also holds
 * back pops, back presses and top bar button changes; once it ends by completion or timeout,
 * either one pop or the button changes are replayed. Failures are logged here and never reach the
 * caller.
 */
import { isAndroid } from '#/base/deviceType';
import { NAVIGATION_WRAPPER_ERROR } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import { backPress } from '#/platform/backPress';
import { navigation } from '#/platform/navigation';
import type {
  CommandName,
  ComponentLayout,
  ScreenOptions,
  StackLayout,
} from '#/platform/navigation/types';

const LOCK_TIMEOUT = 2000;
const LOCKED_COMMANDS = ['push', 'setStackRoot', 'showModal', 'showOverlay'] as const;
type LockedCommand = (typeof LOCKED_COMMANDS)[number];

/**
 * Besides testing membership, narrows the type, so commands without a lock can't be passed to
 * release.
 */
const isLocked = (command: CommandName): command is LockedCommand =>
  (LOCKED_COMMANDS as readonly string[]).includes(command);

type Timer = ReturnType<typeof setTimeout>;

/** Commands received on Android during a push, replayed when it completes. */
interface PushLock {
  timer: Timer;
  parentComponentId: string;
  pendingPopArgs?: [componentId: string, options?: ScreenOptions];
  pendingHardwareBack: boolean;
  pendingTopBarButtons: [componentId: string, options: ScreenOptions][];
}

/**
 * Tests for the keys, not their contents: an empty button list, which removes the buttons, counts
 * as a change too.
 */
const changesTopBarButtons = (options: ScreenOptions): boolean =>
  options.topBar !== undefined &&
  ('rightButtons' in options.topBar || 'leftButtons' in options.topBar);

function logFailure(payload: unknown): void {
  LoggerService.logError({ message: NAVIGATION_WRAPPER_ERROR, payload });
}

/**
 * The single entry point for navigation commands. Drops a command while one of the same type is in
 * flight.
 */
export class NavigationWrapperClass {
  /**
   * Stays set until clearBackwardsNavigation is called; NavigationState does that when it reports
   * the next screen.
   */
  private isBackwards = false;
  private locks = new Map<Exclude<LockedCommand, 'push'>, Timer>();
  private pushLock: PushLock | undefined;

  constructor() {
    navigation.onCommandCompleted(command => {
      // The release waits for the next timer tick, so a command issued while the completion is
      // being handled is still dropped.
      if (isLocked(command)) setTimeout(() => this.onCompleted(command), 0);
    });
    if (isAndroid) backPress.addListener(() => this.holdBackPress());
  }

  get backwardsNavigation(): boolean {
    return this.isBackwards;
  }

  /** Marks the next screen change as back navigation. Chainable. */
  withBackwardsNavigation(): this {
    this.isBackwards = true;
    return this;
  }

  clearBackwardsNavigation(): void {
    this.isBackwards = false;
  }

  push(componentId: string, layout: ComponentLayout): void {
    if (this.pushLock) return;
    // Set before the command is issued, so the failure handler finds a lock to release.
    this.pushLock = {
      timer: setTimeout(() => this.onPushTimeout(), LOCK_TIMEOUT),
      parentComponentId: componentId,
      pendingHardwareBack: false,
      pendingTopBarButtons: [],
    };
    this.issue(() => navigation.push(componentId, layout), 'push');
  }

  setStackRoot(componentId: string, layouts: ComponentLayout[]): void {
    if (this.lock('setStackRoot')) {
      this.issue(() => navigation.setStackRoot(componentId, layouts), 'setStackRoot');
    }
  }

  showModal(layout: StackLayout): void {
    if (this.lock('showModal')) this.issue(() => navigation.showModal(layout), 'showModal');
  }

  showOverlay(layout: ComponentLayout): void {
    if (this.lock('showOverlay')) this.issue(() => navigation.showOverlay(layout), 'showOverlay');
  }

  pop(componentId: string, options?: ScreenOptions): void {
    // Not sent during a push; the arguments are kept and replayed from onPushCompleted.
    if (isAndroid && this.pushLock) {
      this.pushLock.pendingPopArgs = [componentId, options];
      return;
    }
    this.issue(() => navigation.pop(componentId, options));
  }

  popTo(componentId: string): void {
    this.issue(() => navigation.popTo(componentId));
  }

  popToRoot(componentId: string): void {
    this.issue(() => navigation.popToRoot(componentId));
  }

  dismissModal(componentId: string): void {
    this.issue(() => navigation.dismissModal(componentId));
  }

  dismissOverlay(componentId: string): void {
    this.issue(() => navigation.dismissOverlay(componentId));
  }

  mergeOptions(componentId: string, options: ScreenOptions): void {
    if (isAndroid && this.pushLock && changesTopBarButtons(options)) {
      this.pushLock.pendingTopBarButtons.push([componentId, options]);
      return;
    }
    this.issue(() => navigation.mergeOptions(componentId, options));
  }

  /**
   * Returns whether the caller may go ahead. If so, the lock is already taken and its timeout is
   * running.
   */
  private lock(command: Exclude<LockedCommand, 'push'>): boolean {
    if (this.locks.has(command)) return false;
    this.locks.set(
      command,
      setTimeout(() => this.release(command), LOCK_TIMEOUT),
    );
    return true;
  }

  private release(command: LockedCommand): void {
    if (command === 'push') {
      // The timer has to be cancelled with the lock; otherwise it could fire during a later push
      // and end that one's lock early.
      clearTimeout(this.pushLock?.timer);
      this.pushLock = undefined;
      return;
    }
    clearTimeout(this.locks.get(command));
    this.locks.delete(command);
  }

  /**
   * The await inside the try catches both a synchronous throw and a rejection. Success doesn't
   * release the lock: that is left to the completion event or the timeout.
   */
  private async issue(command: () => Promise<void>, locked?: LockedCommand): Promise<void> {
    try {
      await command();
    } catch (error) {
      logFailure(error);
      if (locked) this.release(locked);
    }
  }

  private onCompleted(command: LockedCommand): void {
    // Read before the release, which clears the field together with the commands held in it.
    const landed = command === 'push' ? this.pushLock : undefined;
    this.release(command);
    if (isAndroid && landed) this.onPushCompleted(landed);
  }

  private onPushTimeout(): void {
    const lost = this.pushLock;
    // Cleared before the replay; otherwise the replayed pop would be deferred again instead of
    // being sent.
    this.pushLock = undefined;
    if (!lost) return;
    logFailure('Push lock safety timeout — flushing pending operations');
    this.onPushCompleted(lost);
  }

  private onPushCompleted(push: PushLock): void {
    // Buttons for a screen that is about to go are pointless, so a pop replaces them. An explicit
    // pop wins over a back press, which falls back to the parent of the push. Several presses
    // still result in one pop.
    if (push.pendingPopArgs || push.pendingHardwareBack) {
      const [componentId, options] = push.pendingPopArgs ?? [push.parentComponentId];
      this.withBackwardsNavigation().pop(componentId, options);
      return;
    }
    for (const [componentId, options] of push.pendingTopBarButtons) {
      this.mergeOptions(componentId, options);
    }
  }

  /**
   * Returns true if the press was kept for the replay, and false if no push is in flight.
   */
  private holdBackPress(): boolean {
    if (!this.pushLock) return false;
    this.pushLock.pendingHardwareBack = true;
    return true;
  }
}

export const NavigationWrapper = new NavigationWrapperClass();

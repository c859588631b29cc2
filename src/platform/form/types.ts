import type { ReactNode } from 'react';

export interface FormProps {
  /** Called when the browser or a password manager submits the form. */
  onSubmit(): void;
  children?: ReactNode;
}

export interface LinkProps {
  role: 'link';
  onPress(): void;
}

/*
 * Creates a Hono router whose context is typed by `ServiceEnv`.
 */
import { Hono } from 'hono';
import type { ServiceEnv } from '../http/ServiceEnv';
export const pictureRoutes = new Hono<ServiceEnv>();

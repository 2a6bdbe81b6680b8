/*
 * Joins the drawings of all kinds of appliances into one table, looked up by name.
 */
import { cleaning } from './cleaning'
import { climate } from './climate'
import { cooling } from './cooling'
import { countertop } from './countertop'
import { kitchen } from './kitchen'
import { laundry } from './laundry'
import { living } from './living'
import type { Appliance } from './paint'
import { supplies } from './supplies'
import { water } from './water'

/**
 * Names share one space: of two equal ones the later spread wins. `satisfies` checks the drawings
 * yet keeps the exact keys, which ApplianceName needs.
 */
export const appliances = {
  ...cooling,
  ...laundry,
  ...kitchen,
  ...countertop,
  ...cleaning,
  ...climate,
  ...water,
  ...living,
  ...supplies
} satisfies Record<string, Appliance>

export type ApplianceName = keyof typeof appliances

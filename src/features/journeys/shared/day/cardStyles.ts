/*
 * Holds the colours of the cards of a day: one style for active actions, a warmer variant of it,
 * and a faint one shared by done, planned and expired actions.
 */
import { tableOf } from '../../../../ground/tableOf';

interface CardStyle {
  ink: string;
  tag: string;
  tagGround: string;
  arrow: string;
  /** From its upper left to its lower right. */
  ground: readonly [string, string];
}

const FAINT = 'rgba(255,255,255,0.30)';

export const activeCard: CardStyle = {
  ink: '#ffffff',
  tag: '#00dcca',
  tagGround: 'rgba(0,220,202,0.10)',
  arrow: '#00dcca',
  ground: ['#1d2b2b', '#16403d'],
};

/**
 * Keeps the ink and tag colours of activeCard, so a change there shows here too; just the arrow
 * and the ground differ.
 */
export const emotionCard: CardStyle = { ...activeCard, arrow: '#ffffff', ground: ['#4b3f7a', '#a2587c'] };

export const emptyCard: CardStyle = {
  ink: FAINT,
  tag: '#ffffff',
  tagGround: 'rgba(255,255,255,0.06)',
  arrow: FAINT,
  ground: ['#202020', '#262626'],
};

/** By the state of the action. */
export const cardStyles = tableOf<CardStyle>({ active: activeCard, done: emptyCard, planned: emptyCard, expired: emptyCard });

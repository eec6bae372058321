/**
 * What players do that tasks, activities and seals count. A feature adds its own from its module:
 *
 *     declare module "#sandbox/server/deeds" {
 *         interface Deeds { "sail": true }
 *     }
 */
export interface Deeds {
	"pay gold": true;
	"win a fight": true;
	"fight a hard campaign": true;
	"fight in a team": true;
	"win in the arena": true;
	strengthen: true;
	cast: true;
	"gain insight": true;
	"reach blue": true;
	"reach green": true;
	"reach red": true;
	reincarnate: true;
	harvest: true;
	draw: true;
	"buy goods": true;
	"smash a jar": true;
	hunt: true;
	/** Begins a drill, or hurries one. */
	drill: true;
	feast: true;
	recruit: true;
	"raise a skill": true;
	research: true;
	"buy orders": true;
	"pay for orders": true;
	/** It counts the floors won. */
	"climb the tower": true;
	"lose in the tower": true;
	/** It counts the points. */
	"gain liveness": true;
}

export type Deed = keyof Deeds;

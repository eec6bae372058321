/** What players do that tasks, activities and seals count. */
export type Deed =
	| "pay gold"
	| "win a fight"
	| "win in the arena"
	| "strengthen"
	| "cast"
	| "gain insight"
	| "levy"
	| "harvest"
	| "draw"
	| "buy goods"
	| "run the workshop"
	| "smash a jar"
	| "hunt";

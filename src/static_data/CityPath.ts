/** A city of the season map with its neighbours. */
export class CityPoint {
	readonly roundCity: CityPoint[] = [];

	constructor(readonly ident: number) {}

	addRoundCity(city: CityPoint): void {
		this.roundCity.push(city);
	}
}

/** A point of a road. */
export class CityPathPoint {
	constructor(
		readonly x: number,
		readonly y: number,
	) {}
}

/** A road between two neighbouring cities. */
export class CityPath {
	readonly path: CityPathPoint[] = [];
	/** `CityPathType` of each point. */
	readonly pathType: number[] = [];

	constructor(
		readonly fromCity: CityPoint,
		readonly toCity: CityPoint,
	) {}

	addPath(point: CityPathPoint): void {
		this.path.push(point);
	}

	addPathType(type: number): void {
		this.pathType.push(type);
	}

	/** The way back. */
	reverse(): CityPath {
		const back = new CityPath(this.toCity, this.fromCity);
		back.path.push(...this.path.toReversed());
		back.pathType.push(...this.pathType.toReversed());
		return back;
	}
}

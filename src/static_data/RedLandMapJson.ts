import { NewWorldCfg } from "#core/config/NewWorldCfg";
import { CityPath, CityPathPoint, CityPoint } from "./CityPath";
import { DataTable } from "./DataTable";
import type { RedLandMapTable, Rows } from "./Tables";

type City = RedLandMapTable["Object"][string];
type Road = RedLandMapTable["Path"][string];

/** Cities of the season map, and the roads between them. */
export class RedLandMapJson extends DataTable<RedLandMapTable> {
	private readonly objects: Rows<City> = Object.fromEntries(
		Object.entries(this.data.Object ?? {}).map(([id, city]) => [
			id,
			{ ...city, ...onMap(city) },
		]),
	);
	/** By id; places count from the middle of the map, y upwards. */
	readonly cityMap: ReadonlyMap<number, City> = new Map(
		Object.values(this.objects).map((city) => [city.ident, city]),
	);
	/** Cities that a road leads to. */
	private readonly points = new Map<number, CityPoint>();
	private readonly paths = new Map<string, CityPath>();

	constructor(data: Readonly<Partial<RedLandMapTable>>) {
		super(data);
		for (const road of Object.values(data.Path ?? {})) this.addRoad(road);
	}

	getMapObjects(): Rows<City> {
		return this.objects;
	}

	getMapObjectById(cityId: number | string): City | undefined {
		return this.objects[cityId];
	}

	/**
	 * The roads of a march, one after another; none when there is no way. Between
	 * two countries it passes only cities of the one that it starts in.
	 */
	getPath(from: number, to: number): CityPath[] {
		const start = this.points.get(from);
		const end = this.points.get(to);
		if (from === to || !start || !end) return [];
		const home = this.countryOf(from);
		const isFree = home === this.countryOf(to) || !home;
		const parents = new Map<CityPoint, CityPoint>();
		const visited = new Set<CityPoint>();
		const queue = [start];
		for (let city = queue.shift(); city; city = queue.shift()) {
			visited.add(city);
			for (const next of city.roundCity) {
				if (next !== end && !isFree && this.countryOf(next.ident) !== home)
					visited.add(next);
				if (visited.has(next)) continue;
				parents.set(next, city);
				if (next === end) return this.legs(end, parents);
				queue.push(next);
			}
		}
		return [];
	}

	getRoundCitys(cityId: number): readonly CityPoint[] {
		return this.points.get(cityId)?.roundCity ?? [];
	}

	getRoundCitysId(cityId: number): number[] {
		return this.getRoundCitys(cityId).map((city) => city.ident);
	}

	/** All cities within so many roads. */
	searchCity(cityId: number, depth = 5): number[] {
		return [...new Set(this.searchCityList(cityId, depth).flat())];
	}

	/** Cities ring by ring; a ring also holds cities of the rings before the last one. */
	searchCityList(cityId: number, depth = 5): number[][] {
		const first = this.getRoundCitysId(cityId);
		if (!first.length) return [];
		const rings = [first];
		while (rings.length < depth) {
			const ring = rings.at(-1) ?? [];
			rings.push([...new Set(ring.flatMap((id) => this.getRoundCitysId(id)))]);
		}
		return rings;
	}

	private addRoad({ fromCity, toCity, Point, Line }: Road): void {
		const from = this.pointOf(fromCity);
		const to = this.pointOf(toCity);
		from.addRoundCity(to);
		to.addRoundCity(from);
		const path = new CityPath(from, to);
		for (const point of Object.values(Point)) {
			const { x, y } = onMap(point);
			path.addPath(new CityPathPoint(x, y));
		}
		for (const { pathType } of Object.values(Line)) path.addPathType(pathType);
		this.paths.set(`${fromCity}to${toCity}`, path);
	}

	private pointOf(cityId: number): CityPoint {
		const known = this.points.get(cityId);
		if (known) return known;
		const point = new CityPoint(cityId);
		this.points.set(cityId, point);
		return point;
	}

	private countryOf(cityId: number): number {
		return this.cityMap.get(cityId)?.country ?? 0;
	}

	private legs(
		end: CityPoint,
		parents: ReadonlyMap<CityPoint, CityPoint>,
	): CityPath[] {
		const legs: CityPath[] = [];
		let to = end;
		for (let from = parents.get(to); from; from = parents.get(to)) {
			const leg =
				this.paths.get(`${from.ident}to${to.ident}`) ??
				this.paths.get(`${to.ident}to${from.ident}`)?.reverse();
			if (leg) legs.unshift(leg);
			to = from;
		}
		return legs;
	}
}

/** The table counts from the upper left corner, y downwards. */
function onMap({ x, y }: { readonly x: number; readonly y: number }) {
	return {
		x: x - NewWorldCfg.MAP_HALF_WIDTH,
		y: NewWorldCfg.MAP_HALF_HEIGHT - y,
	};
}

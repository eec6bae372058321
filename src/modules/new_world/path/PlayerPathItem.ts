/*
 * Moves army nodes along one road and reports when none are left. init builds the route, and add
 * turns each march's server times into engine times and stores them with a new node. update then
 * derives every position from the clock instead of adding up steps, so skipped frames cause no
 * drift. init has to come before add, because an empty route makes add return without doing
 * anything.
 */
import type { March } from "#cache/new_world/Marches";
import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import { PathDirection } from "#core/enum/NewWorldEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { EffectNode } from "#engine/EffectNode";
import type { Element } from "#engine/jsx-runtime";
import { instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { events } from "#framework/events";
import { secondsUntil } from "#modules/new_world/places";
import type { CityPath } from "#static_data/CityPath";
import { Route } from "./route";

/** Of the arrows, by country. */
const TINTS = ["#e6bd72", "#7fe08a", "#ff8a70", "#6fc3ea"];

/**
 * Countries outside SHU to WEI share the "qun" effect.
 */
export const walkerEffect = (country: number, side: "l" | "r"): string =>
	`${MavoPath.EFFECT}new_world/${country >= COUNTRY_TYPE.SHU && country <= COUNTRY_TYPE.WEI ? `country_${country}` : "qun"}_${side}`;

interface Walker {
	readonly node: SceneNode;
	/** Engine times. */
	readonly start: number;
	readonly end: number;
}

/** A road with the armies of one country on it. Each is placed by the clock; after the last one the path is finished. */
export class PlayerPathItem extends Component {
	/** Prefabs of an arrow and of an army. */
	dot: Element | null = null;
	walker: Element | null = null;
	pathName = "";
	route = new Route([]);

	private countryId = 0;
	private walkers: Walker[] = [];
	private hasDots = false;

	init(legs: readonly CityPath[], countryId: number): void {
		this.route = new Route(legs);
		this.countryId = countryId;
	}

	add({ move_start_time, move_end_time }: March): void {
		if (!this.walker || !this.route.points.length) return;
		const node = this.node.addChild(instantiate(this.walker));
		// Server seconds become engine milliseconds. With the server at 130, a march from 100 to
		// 160 starts 30000 before now and ends 30000 after it, so update places it at 0.5.
		const timeOf = (serverTime: number) =>
			clock.now + 1000 * secondsUntil(serverTime);
		node.ensure(EffectNode).path = walkerEffect(
			this.countryId,
			this.route.direct === PathDirection.RIGHT ? "r" : "l",
		);
		node.position.copyFrom(this.route.pointAt(0));
		this.walkers.push({
			node,
			start: timeOf(move_start_time),
			end: timeOf(move_end_time),
		});
	}

	override update(): void {
		const { now } = clock;
		// Out of view, armies are not moved but still expire, so the finish event does not depend
		// on anyone looking.
		const isSeen = this.node.renderable;
		if (isSeen && !this.hasDots) this.layDots();
		for (const { node, start, end } of this.walkers)
			if (now >= end) node.destroy();
			else if (isSeen)
				node.position.copyFrom(
					this.route.pointAt((now - start) / (end - start)),
				);
		// Uses the same now as the loop above, so exactly the walkers whose nodes were destroyed
		// are dropped. An empty list emits the event on every update, even before the first add.
		this.walkers = this.walkers.filter(({ end }) => now < end);
		if (!this.walkers.length)
			events.emit(EventEnum.NEW_WORLD_PATH_FINISH, {
				path_name: this.pathName,
			});
	}

	/** Most paths are never looked at, so their arrows wait until they come into view. */
	private layDots(): void {
		// Set before the prefab check, so a path without a dot prefab does not try again each
		// frame.
		this.hasDots = true;
		if (!this.dot) return;
		for (const { x, y, angle } of this.route.dots) {
			const dot = this.node.need("dots").addChild(instantiate(this.dot));
			dot.position.set(x, y);
			dot.angle = angle;
			dot.ensure(Sprite).color = TINTS[this.countryId] ?? colors.body;
		}
	}
}

/*
 * Fills the rows of one kind of position and tells at which level the next one opens. The static
 * places decide which rows are shown, and the stage's positions supply their state. An arrow
 * scrolls further down and hides near the end.
 */
import type { StagePosition } from "#cache/general/stage";
import { GeneralPosTypeEnum } from "#core/enum/GeneralEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ScrollView } from "#engine/ScrollView";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { GeneralAppointPosView } from "./GeneralAppointPosView";

/** A tap on the arrow scrolls so far, in so many seconds. */
const STEP = 246;
const STEP_SECONDS = 0.5;
/** The arrow shows while more than this lies hidden below. */
const SLACK = 30;

/** The stage's positions of one kind, and the level that opens the next. */
export class PositionList extends Component {
	/**
	 * Picks both the static places and the positions, so it must be set before show runs.
	 */
	kind: GeneralPosTypeEnum = GeneralPosTypeEnum.NONE;

	private get list(): ScrollView {
		return this.node.part("list", ScrollView);
	}

	override onLoad(): void {
		const { list } = this;
		// The offset is read at the tap, so each step starts from where the list then stands.
		this.node
			.part("arrow", Button)
			.onClick(() => list.scrollTo({ y: list.offset.y + STEP }, STEP_SECONDS));
	}

	override update(): void {
		const { largestOffset, offset } = this.list;
		// With a largest offset of 300, the arrow shows at 260, where 40 remain, and hides at 275,
		// where 25 remain.
		this.node.need("arrow").active = largestOffset.y - offset.y > SLACK;
	}

	show(positions: readonly StagePosition[]): void {
		const { content } = this.list;
		const { level } = app.role;
		const places = app.staticData.inheritActivation.generalPosConfig(this.kind);
		for (const [i, row] of content.all(GeneralAppointPosView).entries()) {
			const place = places[i];
			// The static places count pos from 1 and the stage's positions from 0, so place 1
			// belongs to position 0. A place above the role's level leaves its row hidden.
			const position =
				place &&
				place.level <= level &&
				positions.find(
					({ type, pos }) => type === this.kind && pos === place.pos - 1,
				);
			row.node.active = !!position;
			if (position) row.init(position, place.name ?? "");
		}
		// Takes the first place above the role's level in the order of the static data.
		const waiting = places.find((place) => place.level > level);
		content.need("waiting").active = !!waiting;
		content.part("waiting/text", Label).text = lang(
			"generalAppoint.openPos.lv",
			waiting?.level ?? 0,
		);
	}
}

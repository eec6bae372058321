import type { Challenger } from "#cache/Challenge";
import { ChallengeTopTypeEnum as Stage } from "#core/enum/ChallengeEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { ChallengePlayerView, levelText } from "./ChallengePlayerView";

export const MAX_CHALLENGE_NUMBER = 18;
const MOST_IN_ROW = 6;
/** From the middle of one place to the next. */
const STEP = 142;

/** The holders of the places, page by page. One of them can be chosen for a dare. */
export class ChallengeFightView extends Component {
	private static readonly CHOSEN = "challenger-chosen";

	chosen?: Challenger;

	private page = 1;

	private get lastPage(): number {
		return Math.ceil(app.role.challenge.field.length / MAX_CHALLENGE_NUMBER);
	}

	override onLoad(): void {
		this.node.part("left", Button).onClick(() => this.turnTo(this.page - 1));
		this.node.part("right", Button).onClick(() => this.turnTo(this.page + 1));
		for (const event of [
			EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS,
			EventEnum.ON_CHALLENGE_TOP32_LOAD_SUCCESS,
			EventEnum.ON_CHALLENGE_TOP16_LOAD_SUCCESS,
		])
			listen(this, event, () => this.show());
	}

	/** Also when nobody is chosen any longer. */
	onChoose(handler: () => void): void {
		this.handle(ChallengeFightView.CHOSEN, handler);
	}

	/** Shows the present stage. The later ones' players come unasked, before or after it. */
	init(): void {
		this.show();
		if (app.role.challenge.challengeCCType === Stage.TOP_64) this.refresh();
	}

	/** Has the server send the holders again, once for all news that has come together. */
	refresh(): void {
		this.scheduleOnce(this.ask);
	}

	private readonly ask = () => {
		const { currentChallengeType: cup_type } = app.role.challenge;
		send(P.C_2_S_REQUEST_TOP64, { cup_type });
	};

	private show(): void {
		const { chosen } = this;
		this.turnTo(
			this.page > this.lastPage ? 1 : this.page,
			app.role.challenge.field.find(
				({ pos, acc_id }) => pos === chosen?.pos && acc_id === chosen.acc_id,
			),
		);
	}

	private turnTo(page: number, chosen?: Challenger): void {
		const { node } = this;
		this.page = page;
		this.chosen = mayChoose() ? chosen : undefined;
		node.need("left").active = page > 1;
		node.need("right").active = page < this.lastPage;
		node.part("page", Label).text =
			this.lastPage > 1 ? `${page}/${this.lastPage}` : "";
		this.draw();
	}

	private draw(): void {
		const from = (this.page - 1) * MAX_CHALLENGE_NUMBER;
		const shown = app.role.challenge.field.slice(
			from,
			from + MAX_CHALLENGE_NUMBER,
		);
		const spots = spotsFor(shown.length);
		for (const [i, place] of this.node
			.need("body")
			.all(ChallengePlayerView)
			.entries()) {
			const holder = shown[i];
			place.node.position.copyFrom(spots[i] ?? { x: 0, y: 0 });
			place.init(
				holder,
				holder ? `${holder.pos}号 ${levelText(holder)}` : "",
				() => this.choose(holder),
			);
			place.selected = holder === this.chosen;
		}
		this.node.emit(ChallengeFightView.CHOSEN);
	}

	private choose(holder?: Challenger): void {
		this.chosen = mayChoose() ? holder : undefined;
		this.draw();
	}
}

function mayChoose(): boolean {
	const { isChallengeApplyTime, isChallengeChipInTime } = app.role.challenge;
	return isChallengeApplyTime || isChallengeChipInTime;
}

/** Rows of about the same length around the middle, so that no hole remains at the end. */
function spotsFor(count: number) {
	const rows = Math.ceil(count / MOST_IN_ROW);
	return Array.from({ length: rows }, (_, row) => {
		const before = Math.round((row * count) / rows);
		const length = Math.round(((row + 1) * count) / rows) - before;
		return Array.from({ length }, (_, i) => ({
			x: (i - (length - 1) / 2) * STEP,
			y: (1 - row) * STEP + 6,
		}));
	}).flat();
}

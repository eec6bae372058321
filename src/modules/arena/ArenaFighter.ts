/*
 * Holds the arena's fighter as two ids, the one the server has saved and the one the player has
 * just chosen, and draws the chosen one first. A choice from the chooser stays tentative until the
 * save button sends it through onSave, which ArenaView sets. The server's answer then clears the
 * tentative id and stores the saved one. The component also keeps fighter and formation apart,
 * asking the player before a general moves from one to the other.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { EventEnum } from "#core/enum/EventEnum";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { ArenaChooseGeneralView } from "./ArenaChooseGeneralView";
import { duelStrength } from "./duelStrength";

/** The general who fights in the arena. He stands in no formation that is set up from here. */
export class ArenaFighter extends Component {
	/** Sends the edition's request. */
	onSave: (generalId: number) => void = () => {};

	/** 0 is nobody; nothing until the server has told. */
	private saved?: number;
	/** Chosen and not yet saved; 0 is the choice of nobody. */
	private tentative: number | null = null;

	/**
	 * Choosing the saved general again is no change: with 12 saved, a tentative 12 gives false and
	 * a tentative 0 gives true.
	 */
	get isChanged(): boolean {
		return this.tentative !== null && this.tentative !== this.saved;
	}

	/**
	 * A saved 0 and an unknown saved id both count as no general here.
	 */
	get hasNotGeneral(): boolean {
		return this.tentative === null && !this.saved;
	}

	/**
	 * This needs ?? and not ||, so that a tentative 0 wins over a saved general.
	 */
	private get current(): number {
		return this.tentative ?? this.saved ?? 0;
	}

	override onLoad(): void {
		this.node.part("portrait", Button).onClick(() => this.openChooser());
		this.node.part("btn_save", Button).onClick(() => this.save());
		receive(this, P.S_2_C_ATHLETICS_SAVE, ({ general_id }) => {
			// Cleared before takeSaved, which draws: by then current must fall back to the saved
			// id.
			this.tentative = null;
			this.takeSaved(general_id);
		});
		listen(this, EventEnum.GENERAL_ATTR_COMPOSITIONS, ({ general_id }) => {
			if (general_id === this.current) this.draw();
		});
		listen(
			this,
			EventEnum.GENERAL_FORMATION_UP_WITH_ARENA,
			([request, putUp]) => {
				// A general who is neither saved nor tentative goes up without a question. For the
				// others, a yes puts him up and saves 0, which is nobody, as the fighter.
				if (![this.saved, this.tentative].includes(request.genaral_battle_id))
					putUp(request);
				else
					ask(() => ({
						question: lang("athletics.choose.text7"),
						target: request,
						run: () => {
							putUp(request);
							this.onSave(0);
						},
					}));
			},
		);
		this.draw();
	}

	takeSaved(id: number): void {
		this.saved = id;
		this.draw();
	}

	/** Runs the job, but asks first while a choice is not saved. */
	unlessUnsaved(job: () => void): void {
		if (this.isChanged)
			ask(() => ({ question: lang("athletics.res.text32"), run: job }));
		else job();
	}

	/**
	 * It passes no present id, so the chooser offers nobody as well and begins with the first
	 * general.
	 */
	private openChooser(): void {
		this.node
			.getAbove(ViewBase)
			?.node.getBelow(ArenaChooseGeneralView)
			?.init(({ id }) => this.choose(id));
	}

	private choose(id: number): void {
		const take = (choice: number | null) => {
			this.tentative = choice;
			this.draw();
		};
		// A general in the default formation is taken out before he is chosen. The fail branch
		// drops an earlier tentative choice too, so the saved fighter shows again.
		if (!isInFormation(id)) take(id);
		else
			ask(() => ({
				question: lang("athletics.choose.text6"),
				target: id,
				run: () => {
					app.role.formation.takeOut(id);
					take(id);
				},
				fail: () => take(null),
			}));
	}

	private save(): void {
		if (!checkKnown(this.tentative !== null || this.saved !== undefined))
			return;
		// Kept as it is at the tap, so a later choice can't change what the open question is
		// about.
		const { tentative } = this;
		ask(() => {
			// Without a choice it's whoever fights by then: an earlier one may be saved meanwhile.
			const id = tentative ?? this.saved ?? 0;
			return {
				question: lang("athletics.res.text35"),
				target: id,
				run: () => {
					// Checked again on the yes, since he may have joined the formation after he
					// was chosen.
					if (isInFormation(id)) app.role.formation.takeOut(id);
					this.onSave(id);
				},
			};
		});
	}

	private draw(): void {
		const { node } = this;
		const general = app.role.general.getGeneralById(this.current);
		node.part("portrait/picture", GeneralPortrait).show(general);
		// The add sign waits until the server has told who is saved; before that an empty portrait
		// doesn't mean nobody.
		node.need("portrait/add").active = !general && this.saved !== undefined;
		node.part("portrait/name", Label).text = general?.name ?? "";
		node.need("power").active = general !== undefined;
		node.part("power/value", Label).text = duelStrength(general);
		node.part("btn_save", PushButton).kind = this.isChanged ? "gilt" : "patina";
	}
}

const isInFormation = (id: number) =>
	app.role.formation.generalInDefaultFormation(id);

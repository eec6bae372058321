/*
 * Keeps the guild's applicants in step with the server and lets a role with the right decide about
 * them. Their ids come first, as bare entries; rows shown without details then make loadFrom ask
 * for a page of them. Answers and messages change the applicants array, and refresh redraws the
 * list and the buttons from it. The board and the rule for automatic acceptance are drawn from
 * app.role.crops instead, when the events for them come.
 */
import { Crops } from "#cache/Crops";
import { CropsApplyExitEnum, CropsRightEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { fixSureAndCancelPos } from "#core/manager/ui/ScreenFit";
import { checkKnown } from "#core/view/checkKnown";
import { keepAsking } from "#core/view/keepAsking";
import { onTaps } from "#core/view/lookup";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Id } from "#network/protocol/RecordType";
import { send } from "#network/send";
import { AUTO_JOIN_OFF } from "#rules/guildRules";
import { CHANGED } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { CropApplyItem } from "./CropApplyItem";
import { CropApplyMemberInfo } from "./CropApplyMemberInfo";
import { CropDetailView } from "./CropDetailView";

/**
 * Both requests, so that the handler of either answer can find what this player himself has asked
 * about the same applicant.
 */
const DECISIONS = [P.C_2_S_CONFIRM_APPLY, P.C_2_S_REFUSE_APPLY] as const;

const mayDecide = () =>
	app.staticData.types.isLegionRight(
		app.role.crops.positionId,
		CropsRightEnum.RIGHT_CONTROL_APPLY,
	);

/** Those who want to join the guild, to be accepted or refused. */
export class CropApplyView extends ViewBase {
	private applicants: CropApplyMemberInfo[] = [];
	/** The list of applicants has come. */
	private isLoaded = false;
	/** The chosen one. If somebody else has decided about him, nobody is chosen until the player does so. */
	private current?: CropApplyMemberInfo;

	override onLoad(): void {
		this.list.onRow((row, applicant) => {
			const item = row.ensure(CropApplyItem);
			item.initData(applicant, () => this.select(applicant));
			// With nobody chosen this passes undefined, which equals no row's id, so no row is
			// marked.
			item.selById(this.chosen?.acc_id);
		});
		this.bindButtons();
		this.followApplicants();
		keepAsking(this, () => this.load());
		listen(this, EventEnum.CROPS_AUTO_JOIN_UPDATE, () => this.drawRights());
		listen(this, EventEnum.CROPS_PERSON_INFO_UPDATE, () => {
			// The node still shows the right as it was last drawn, so it has to be read before
			// drawRights changes it. The rule is asked for here just when the right was missing
			// until now.
			const couldDecide = this.node.need("body/content/autoNode").active;
			this.drawRights();
			if (!couldDecide) this.askForRule();
		});
		listen(this, EventEnum.SELF_CROPS_INFO_UPDATE, () => this.drawBoard());
		listen(
			this,
			EventEnum.LEGION_SCROLL_ITEM_ACTIVE,
			(id) => this.loadFrom(id),
			MOUDLE_TYPE.MOUDLE_CROP_APPLY,
		);
	}

	override onEnable(): void {
		this.drawRights();
		this.askForRule();
		this.load();
	}

	private askForRule(): void {
		// A role without the right sends nothing; should it gain the right later, the handler of
		// CROPS_PERSON_INFO_UPDATE asks.
		if (mayDecide()) send(P.C_2_S_CROPS_AUTO_JION_SETTING, { setting_str: "" });
	}

	private load(): void {
		send(P.C_2_S_LOAD_CROPS_APPLY_MEMBER_ID, {});
		app.role.crops.requestMyCropsInfo();
	}

	private get list(): RecyclingList<CropApplyMemberInfo> {
		return this.node.part(
			"body/content/scrollLimited",
			RecyclingList<CropApplyMemberInfo>,
		);
	}

	private bindButtons(): void {
		const { node } = this;
		const accept = node.part("body/content/accept_btn", Button);
		const refuse = node.part("body/content/refuse_btn", Button);
		fixSureAndCancelPos(refuse.node, accept.node);
		accept.onClick(() => this.decide(P.C_2_S_CONFIRM_APPLY));
		refuse.onClick(() => this.decide(P.C_2_S_REFUSE_APPLY));
		onTaps(node, {
			auto_btn: () => {
				const { autoJoinSetting: rule } = app.role.crops;
				// The rule is undefined until its answer has come, and the dialog needs its two
				// numbers to start from.
				if (checkKnown(rule))
					openView(V.CROPS_AUTO_JOIN_VIEW, rule.level, rule.contribution);
			},
			auto_off_btn: () =>
				send(P.C_2_S_CROPS_AUTO_JION_SETTING, { setting_str: AUTO_JOIN_OFF }),
		});
	}

	private decide(request: (typeof DECISIONS)[number]): void {
		// Goes by chosen and not by current, because current may name somebody who has left the
		// list. The request to choose is shown only once the list has come; before that,
		// checkKnown deals with the tap.
		const { chosen } = this;
		if (chosen) send(request, { acc_id: chosen.acc_id });
		else if (checkKnown(this.isLoaded)) warn("请先选择申请人");
	}

	private followApplicants(): void {
		receive(
			this,
			P.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID,
			({ apply_member_id }) => {
				this.isLoaded = true;
				// Entries with details stay the same objects and need no second request. The
				// others are replaced by new ones, whose isStartLoad is false again; with the old
				// mark loadFrom would pass them over.
				this.applicants = apply_member_id.map((id) => {
					const known = this.find(id);
					// Details that have never come are asked for once more.
					return known?.isLoaded ? known : new CropApplyMemberInfo(id);
				});
				this.refresh();
			},
		);
		receive(
			this,
			P.S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE,
			({ crops_apply_list }) => {
				// Details of somebody who has left the list in the meantime are dropped.
				for (const details of crops_apply_list)
					this.find(details.acc_id)?.load(details);
				this.refresh();
			},
		);
		receive(this, P.S_2_C_APPLY_JOIN_CROPS, (details) => {
			// This message brings the details with it, so the entry counts as loaded at once and
			// its row asks for nothing.
			this.applicants.push(
				new CropApplyMemberInfo(details.acc_id).load(details),
			);
			this.refresh();
		});
		receive(
			this,
			P.S_2_C_APPLY_EXIT_CROPS,
			({ result, exit_type, member_id }) => {
				// Any other result or kind of exit leaves the applicants as they are.
				if (result === 0 && exit_type === CropsApplyExitEnum.APPLYING_EXIT)
					this.drop(member_id);
			},
		);
		for (const [answer, request] of [
			[P.S_2_C_REFUSE_APPLY, P.C_2_S_REFUSE_APPLY],
			[P.S_2_C_CONFIRM_APPLY, P.C_2_S_CONFIRM_APPLY],
		] as const)
			receive(this, answer, ({ acc_id }) => {
				// Finds the player's own request about this applicant. If there is none, somebody
				// else has decided: current stays, though he leaves the list, and so nobody is
				// chosen. If it was the opposite request, another decision came first and CHANGED
				// says so. If it was the same one, current is cleared and refresh moves on to the
				// first applicant left.
				const decision = DECISIONS.find(
					(id) => answeredRequest(id)?.acc_id === acc_id,
				);
				if (decision && decision !== request) warn(CHANGED);
				// He may have chosen another one since.
				else if (decision && acc_id === this.current?.acc_id)
					this.current = undefined;
				this.drop(acc_id);
			});
	}

	private find(id: Id | undefined): CropApplyMemberInfo | undefined {
		return this.applicants.find(({ acc_id }) => acc_id === id);
	}

	private drop(id: Id): void {
		const gone = this.find(id);
		// For an unknown id gone is undefined, which equals no entry, so the list keeps everybody.
		this.applicants = this.applicants.filter((one) => one !== gone);
		this.refresh();
	}

	/** Asks for one page of details, from this applicant on. */
	private loadFrom(id: Id): void {
		const first = this.applicants.findIndex(({ acc_id }) => acc_id === id);
		if (first < 0) return;
		// Filtering before the cut fills the page with applicants who still need details, instead
		// of spending places on those already loaded or asked for.
		const page = this.applicants
			.slice(first)
			.filter(({ isLoaded, isStartLoad }) => !isLoaded && !isStartLoad)
			.slice(0, Crops.CROPS_ID_NAME_PAGE_COUNT);
		// Marked before the request goes out, so that the next rows, each emitting its own id, do
		// not ask for the same people again.
		for (const applicant of page) applicant.isStartLoad = true;
		if (page.length)
			send(P.C_2_S_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE, {
				apply_list: page.map(({ acc_id }) => acc_id),
			});
	}

	private get chosen(): CropApplyMemberInfo | undefined {
		// Looked up by id on each reading: undefined once he has left the list, and the present
		// entry if a reload has replaced the object.
		return this.find(this.current?.acc_id);
	}

	private refresh(): void {
		const [first] = this.applicants;
		// An empty list clears the choice, and the first applicant is taken only where current is
		// undefined. A current who is no longer listed is kept on purpose: chosen is then
		// undefined and the buttons are not ready, so a tap cannot hit the next applicant
		// unnoticed.
		this.current = first && (this.current ?? first);
		this.list.setData(this.applicants);
		this.node.need("body/content/empty").active = !first;
		for (const name of ["accept_btn", "refuse_btn"])
			this.node.part(`body/content/${name}`, PushButton).isReady =
				!!this.chosen;
	}

	private select(applicant: CropApplyMemberInfo): void {
		this.current = applicant;
		this.refresh();
	}

	private drawRights(): void {
		const { node } = this;
		const { autoJoinSetting: rule } = app.role.crops;
		for (const name of ["accept_btn", "refuse_btn", "autoNode"])
			node.need(`body/content/${name}`).active = mayDecide();
		// As long as the rule is unknown this counts as switched off, so auto_btn is the one
		// shown.
		node.need("body/content/autoNode/auto_btn").active = !rule?.isOpen;
		node.need("body/content/autoNode/auto_off_btn").active = !!rule?.isOpen;
		node.part("body/content/autoNode/rule", Label).text = rule?.isOpen
			? `等级≥${rule.level}\n贡献≥${rule.contribution}`
			: "";
	}

	private drawBoard(): void {
		const { selfCropsInfo } = app.role.crops;
		if (selfCropsInfo)
			this.node
				.part("body/centerPanel", CropDetailView)
				.updateData(selfCropsInfo);
	}
}

/*
 * Shows one page of the lord's points at a time, either a tree of skills or his strategies, and
 * lets a page's points be taken back. The surrounding window picks the page through _onBtnClick;
 * every later change of the master data redraws the page that is open. The two locks of the family
 * page live in the role's master data, not in this view, and go along with the reset request.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { MajestySkillTypeEnum } from "#core/enum/RoleEnum";
import { fillPlaces } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { ask } from "#utils/spend";
import { LordSkillItem } from "./LordSkillItem";

/** The tree whose skills allow more confidants and children. */
const FAMILY = 3;

/** The lord's points: four trees of skills, and his strategies. The window around it tells which page is open. */
export class RoleAttrPointView extends ViewBase {
	/**
	 * Counted from 0, as in the master data, so a draw before any page was opened shows the first
	 * tree.
	 */
	private type = 0;

	override onLoad(): void {
		const { master } = app.role;
		// Listens before the request below goes out, so that its answer finds the view ready to
		// draw.
		listen(this, EventEnum.UPDATE_MASTER_ALL_INFO, () => this.draw());
		this.node.part("btn_reset", Button).onClick(() => this.askForReset());
		this.node.part("family/friends", Toggle).onToggle(({ isOn }) => {
			master.isLockFriend = isOn;
		});
		this.node.part("family/children", Toggle).onToggle(({ isOn }) => {
			master.isLockChildren = isOn;
		});
		send(P.C_2_S_MASTER_LOAD_ALL_INFO, {});
	}

	/** Opens a page, counted from 1. */
	_onBtnClick(page: number): void {
		// Page 4 becomes type 3, the family tree.
		this.type = page - 1;
		this.draw();
	}

	private draw(): void {
		const { type, node } = this;
		const { masterInfo, isLockFriend, isLockChildren } = app.role.master;
		const isStrategy = type === MajestySkillTypeEnum.STRATEGY;
		// Blank while the master data has not come, which keeps it apart from a true 0.
		node.part("free", Label).text = masterInfo?.point_ary[type] ?? "";
		node.need("btn_reset").active = !isStrategy;
		node.need("skills").active = !isStrategy;
		node.need("strategies").active = isStrategy;
		node.need("family").active = type === FAMILY;
		node.part("family/friends", Toggle).isOn = isLockFriend;
		node.part("family/children", Toggle).isOn = isLockChildren;
		// The strategies have their own node, so the skill rows are left alone.
		if (isStrategy) return;
		const skills = app.staticData.majestySkill.getSkills(type);
		fillPlaces(node.all(LordSkillItem), skills, (row, skill) =>
			row.show(type, skill),
		);
	}

	private askForReset(): void {
		// The page and the locks are taken at the tap, so the request sent after the question
		// concerns the page the player was asked about.
		const { type: skill_type } = this;
		const { master } = app.role;
		const { isLockFriend, isLockChildren } = master;
		// A page with no points given yields a sentence in place of an action, and no reset is
		// sent.
		ask(() =>
			master.hasGivenPoints(skill_type)
				? {
						question: "确定收回此页的全部点数吗？",
						target: skill_type,
						run: () =>
							send(P.C_2_S_MASTER_RESET_SKILL, {
								skill_type,
								lock_friend: isLockFriend,
								lock_child: isLockChildren,
							}),
					}
				: "此页没有可收回的点数",
		);
	}
}

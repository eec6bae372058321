import { VolumeTypeEnum } from "#core/config/VolumeTypeEnum";
import { Group } from "#engine/Group";
import { SlideBar } from "#look/bars";
import { BodyText, ValueText } from "#look/texts";
import { SettingAudioView } from "#modules/setting/SettingAudioView";

const volumes = [
	[VolumeTypeEnum.BG, "音乐"],
	[VolumeTypeEnum.EFFECT, "音效"],
] as const;

export default (
	<SettingAudioView name="audio_panel" size={[740, 440]}>
		{volumes.map(([name, text], i) => (
			<Group name={name} y={120 - i * 90}>
				<BodyText text={text} x={-320} anchor={[0, 0.5]} />
				<SlideBar name="slider" size={[440, 64]} x={0} />
				<ValueText name="value" x={320} anchor={[1, 0.5]} />
			</Group>
		))}
	</SettingAudioView>
);

#include "studio/phone/HapticPlayback.h"

#include "engine/canvas/Button.h"
#include "engine/phone/HapticsStandIn.h"
#include "engine/phone/VibratorStandIn.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/Scenes.h"
#include "studio/phone/HapticEffectPreset.h"
#include "studio/phone/VibrateButton.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace rooftop {

class HapticPlaybackTest : public RunsFixture
{
protected:
	HapticPlaybackTest()
	{
		Punch.IsEnabled = true;
		// Both the effect and its Android part have to be enabled, or nothing is played.
		Punch.AndroidPreset = {.IsEnabled = true, .HapticPreset = HapticPreset::HeavyImpact};
	}

	// Clears the record first and returns a copy, so an expectation sees the requests of one call.
	std::vector<std::string> Felt(const HapticEffectPreset& preset)
	{
		HapticsStandIn::Current().Asked.clear();
		HapticPlayback::Play(preset, 0.5f);
		return HapticsStandIn::Current().Asked;
	}

	HapticEffectPreset Punch;
};

TEST_F(HapticPlaybackTest, ObeysThePlayersSwitch)
{
	auto playAll = [this] {
		HapticPlayback::Play(VibrateType::Pop);
		HapticPlayback::Play(HapticPreset::Success);
		HapticPlayback::Play(Punch, 1);
		return VibratorStandIn::Current().Asked.size() + HapticsStandIn::Current().Asked.size();
	};
	EXPECT_TRUE(HapticPlayback::Enabled()) << "until players choose";
	HapticPlayback::SetEnabled(false);
	EXPECT_EQ(playAll(), 0);
	Restart();
	EXPECT_FALSE(HapticPlayback::Enabled());
	EXPECT_EQ(playAll(), 0);
	HapticPlayback::SetEnabled(true);
	EXPECT_GT(playAll(), 2);
}

TEST_F(HapticPlaybackTest, BuzzesLastAsLongAsTheirType)
{
	using enum VibrateType;
	// The last type lies outside the enum and asks for nothing: seven types, six buzzes.
	for (VibrateType type : {Default, Peek, Pop, Cancelled, TryAgain, Failed, static_cast<VibrateType>(6)})
		HapticPlayback::Play(type);
	EXPECT_THAT(VibratorStandIn::Current().Asked, ElementsAre("Vibrate 250", "Vibrate 10", "Vibrate 20",
		"Vibrate 100", "Vibrate 200", "Vibrate 300"));
}

TEST_F(HapticPlaybackTest, PlayersFeelButtonsThatAnswer)
{
	auto& button = Scenes::Current().Create("Shop").Add<Button>();
	button.Object().Add<VibrateButton>();
	// The listener switches the object off in the middle of the click, and the buzz has to come
	// all the same.
	button.AddListener([&] { button.Object().SetActive(false); });
	button.OnClick.Raise({});
	EXPECT_THAT(VibratorStandIn::Current().Asked, ElementsAre("Vibrate 20")) << "also if it closes its window";
	button.Object().SetActive(true);
	// The object is active again, so this flag alone keeps the second click silent.
	button.IsInteractable = false;
	button.OnClick.Raise({});
	EXPECT_EQ(VibratorStandIn::Current().Asked.size(), 1);
}

TEST_F(HapticPlaybackTest, PresetsPlayTheirClipOrTheirPattern)
{
	EXPECT_THAT(Felt(Punch), ElementsAre("Play HeavyImpact", "Initialize", "SetClipLevel 0.5",
		"SetClipFrequencyShift 0"));

	HapticEffectPreset clip = Punch;
	clip.AndroidPreset.HapticClip = std::make_shared<HapticClip>(HapticClip{"Thunder"});
	// The fallback is set before the clip plays. The failure then ends the sequence at
	// "Initialize", without the level and the shift, and it stays on for the checks below.
	HapticsStandIn::Current().Fails = true;
	EXPECT_THAT(Felt(clip), ElementsAre("SetFallbackPreset HeavyImpact", "Play Thunder", "Initialize"));

	HapticPlayback::CurrentTuning().ConstantDuration = 2;
	// Tuning goes before the preset's clip. The last number of the request is ConstantDuration.
	HapticPlayback::CurrentTuning().PlayConstant = true;
	EXPECT_THAT(Felt(clip), ElementsAre("PlayConstant 0.5 1 2", "Initialize"));
	// PlayConstant is still on, so this shows that emphasis wins over it.
	HapticPlayback::CurrentTuning().PlayEmphasis = true;
	EXPECT_THAT(Felt(clip), ElementsAre("PlayEmphasis 0.5 1", "Initialize"));

	clip.AndroidPreset.IsEnabled = false;
	EXPECT_THAT(Felt(clip), IsEmpty());
	EXPECT_THAT(Felt(HapticEffectPreset{}), IsEmpty());
}

} // namespace rooftop

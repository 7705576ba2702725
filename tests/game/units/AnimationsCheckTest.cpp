/*
 * Writes a folder of small content files with planted mistakes and compares what the content check
 * tells about them with the wanted lines. The files lean on each other: skins name a prefab,
 * damage names a variant of a trigger, effects name a pool. So one mistake shows only when the
 * check has read several files. FindingsIn gets the whole folder, which the fixture fills through
 * Write and deletes at the end.
 */
#include "base/Context.h"
#include "tests/ContentFindings.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;

namespace {

struct AnimationsCheckTest : testing::Test
{
	Context Fresh;
	// The process id keeps test programs that run side by side out of each other's folder.
	fs::path Folder = fs::temp_directory_path() / ("rooftop-animations-" + std::to_string(getpid()));

	~AnimationsCheckTest() override { fs::remove_all(Folder); }

	void Write(const std::string& file, const std::string& text)
	{
		fs::create_directories(Folder);
		// The stream is a temporary, so the file is closed by the end of this line and complete
		// before FindingsIn reads it.
		std::ofstream(Folder / (file + ".json")) << text;
	}
};

} // namespace

TEST_F(AnimationsCheckTest, TellsWhatIsNamedAndNotThere)
{
	Write("Rules", R"({ "$type": "AnimatorController", "Layers": [{ "States": [{ "Name": "Idle" }] }] })");
	Write("UnitAnimatorPreset", R"({ "$type": "UnitAnimatorPreset", "Controller": "Rules" })");
	Write("Dodge", R"({ "$type": "AnimationDurationsPack", "TriggerName": "Evade",
		"Durations": [{ "Clip": { "Length": 1 } }] })");
	Write("Combo", R"({
		"$type": "AnimationDurationsPack", "TriggerName": "Combo", "Durations": [
			{ "Index": 0, "Clip": { "Length": 1, "Events": [{ "Time": 0.99, "Method": "Check4Hit" }] } },
			{ "Index": 1, "Duration": 0.5, "Clip": { "Length": 1, "Events": [{ "Time": 0.46, "Method": "Check4Hit" }] } },
			{ "Index": 1, "Clip": { "Length": 1, "Events": [{ "Time": 0.1, "Method": "Dance" }] } },
			{ "Index": 2, "Clip": { "Length": 1, "Events": [{ "Time": 0.1, "Method": "PlayEffect", "Argument": "Bang" }] } },
			{ "Index": 4, "Clip": { "Length": 1 } }
		] })");
	Write("EffectsDictionary", R"({ "$type": "EffectsDictionaryStorage", "List": [{ "Tag": "spark" }] })");
	Write("Glow", R"({ "$type": "EffectPreset", "Effect": "sparkle", "NonHumanoidBone": "Tail" })");
	Write("Hook", R"({ "$type": "DamageObject", "AttackTrigger": { "ParameterName": "Combo", "ParameterValue": 3 }, "Effects": { "Effect": "" } })");
	Write("Push", R"({ "$type": "DamageObject", "AttackTrigger": { "ParameterName": "Combo", "ParameterValue": 4 }, "Effects": { "Effect": "" } })");
	Write("Slam", R"({ "$type": "GroundKickSkillModel", "EventName": "stamp", "SentDamage": { "Effects": { "Effect": "" } } })");
	Write("Nobody", R"({ "$type": "Skin" })");
	Write("Doll", R"({ "$type": "ObjectTemplate", "Components": [
		{ "$type": "Animator" }, { "$type": "UnitAnimator", "Preset": "UnitAnimatorPreset", "SkinVariants": ["."] }] })");
	// Doll lists one skin variant, so index 1 is already past the end.
	Write("DollGold", R"({ "$type": "Skin", "Prefab": "Doll", "SkinIndex": 1 })");

	const std::vector<std::string> findings = FindingsIn(Folder);
	for (const char* wanted : {
			"Dodge.json:1: The file of this trigger must be Evade.json.",
			"DollGold.json:1: SkinIndex: Its Prefab has fewer skins.",
			"DollGold.json:1: Doll has no bone Hips.",
			"Glow.json:1: Effect: There is no pool \"sparkle\".",
			"Glow.json:1: NonHumanoidBone: No skin has this bone.",
			"Hook.json:1: AttackTrigger: Units have no Animation(Key:Combo Value:3).",
			"Nobody.json:1: It needs a Prefab with a UnitAnimator.",
			"Slam.json:1: EventName: There is no event of clips \"stamp\".",
			"Push.json:1: AttackTrigger: This clip never says when it strikes.",
			"Combo.json:3: Durations[0]: Check4Hit comes too late: the game waits 1 s and needs a frame more.",
			"Combo.json:5: Durations[2]: The variant 1 stands here twice.",
			"Combo.json:5: Durations[2].Clip.Events[0].Method: Units don't hear this.",
			"Combo.json:6: Durations[3].Clip.Events[0].Argument: There is no EffectPreset \"Bang\"."})
		EXPECT_THAT(findings, testing::Contains(wanted));
	// Contains lets further findings pass, so the count has to rule them out. Hips is among the 13
	// above, and the other 21 are further bones that Doll lacks.
	EXPECT_EQ(findings.size(), 13u + 21u) << "each missing bone is told";
}

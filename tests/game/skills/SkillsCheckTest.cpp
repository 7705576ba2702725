/*
 * Writes small JSON assets into a temporary folder and checks what loading them has to say. Some
 * mistakes are findings, taken from FindingsIn or from kept log lines; others are errors that
 * ErrorOf gets out of Load. Messages are matched in part, so further findings mostly don't disturb
 * a test. Files name each other without the ending, and that name is also a skill's key unless it
 * gives a Key. One test loads the game's own content instead.
 */
#include "base/Context.h"
#include "tests/ContentFindings.h"

#include <filesystem>
#include <fstream>

using namespace rooftop;
using testing::AllOf;
using testing::HasSubstr;
using testing::IsSupersetOf;

namespace {

struct SkillsCheckTest : testing::Test
{
	Context Fresh;
	// The process id keeps runs at the same time apart. Tests in one process share the name, so
	// the destructor has to clear the folder for the next.
	std::filesystem::path Folder = std::filesystem::temp_directory_path() / ("rooftop-skills-" + std::to_string(getpid()));

	SkillsCheckTest() { std::filesystem::create_directory(Folder); }
	~SkillsCheckTest() override { std::filesystem::remove_all(Folder); }

	// The temporary stream closes at the end of the statement, so the file is complete before
	// anything loads it. A missing subfolder would go unnoticed, as streams don't throw by
	// default.
	void Write(const char* file, const char* text) { std::ofstream(Folder / file) << text; }
	void Load() { Assets::Current().Load(Folder.string()); }
};

} // namespace

TEST_F(SkillsCheckTest, FindsWhatWouldNotWork)
{
	Write("Punch.json", R"({ "$type": "SkillsSequenceModel", "SkillFamily": "Attack" })");
	Write("Attack.json", R"({ "$type": "OrderedSkillGroupModel", "OrderedSkillModels": ["Punch"] })");
	// Takes the key that Punch.json has by its file name, so the fourth entry of the hero's list
	// clashes with the second.
	Write("Kick.json", R"({ "$type": "SkillsSequenceModel", "Key": "Punch" })");
	// The order matters: the group stands before its member, and the third entry, written in
	// place, has no file name to be its key.
	Write("Hero.json", R"({ "$type": "UnitPreset", "Id": "Hero",
		"Skills": { "ActiveSkills": ["Attack", "Punch", { "$type": "SkillsSequenceModel" }, "Kick"] } })");
	Write("Buttons.json", R"({ "$type": "UnitsSkillsDictionary", "SkinDecoders": [{ "ActiveSkillsSequence":
		{ "SkillsExecutionOrderByFamily": [{ "SkillFamily": "Defend", "Sequence": ["Punch"] }] } }] })");
	const std::vector<std::string> found = FindingsIn(Folder);
	EXPECT_THAT(found, IsSupersetOf({HasSubstr("ActiveSkills[0]: Attack must stand behind its member Punch."),
						   HasSubstr("ActiveSkills[2]: This needs a skill with a key."),
						   HasSubstr("ActiveSkills[3]: Another skill before it has the key Punch"),
						   HasSubstr("Sequence[0]: The button Defend never starts Punch, whose SkillFamily is Attack.")}));
}

// Each of these was built and never reached a player.
TEST_F(SkillsCheckTest, TellsWhatAHeroWouldNeverGet)
{
	// Has to exist before the next Write, since opening a file doesn't create its folder.
	std::filesystem::create_directory(Folder / "config");
	// Four skills for sale, each with another fate below: Kick's key is taken, Roll has no button,
	// Later is fine and Forgotten is missing from the Decoder.
	Write("config/config.json", R"({ "$type": "GameConfig", "CharactersSkillSet": [{ "CharacterId": "Hero", "Skills": [
		{ "Id": "Kick" }, { "Id": "Roll" }, { "Id": "Later" }, { "Id": "Forgotten" }] }] })");
	Write("PlayerInput.json", R"({ "$type": "PlayerInputSettings",
		"KeyboardConfig": { "KeyboardControls": [{ "ActionId": "Attack" }] } })");
	Write("Punch.json", R"({ "$type": "OrderedSkillGroupModel", "SkillFamily": "Attack", "UseButtonTrigger": ["Tap"] })");
	Write("Kick.json", R"({ "$type": "OrderedSkillGroupModel", "$like": "Punch", "Key": "Punch" })");
	Write("Roll.json", R"({ "$type": "OrderedSkillGroupModel", "SkillFamily": "Evade", "UseButtonTrigger": ["Press"] })");
	Write("Headbutt.json", R"({ "$type": "OrderedSkillGroupModel", "SkillFamily": "Attack", "UseButtonTrigger": ["Tap"] })");
	Write("Combo.json", R"({ "$type": "ComboAttackSkillModel", "ComboConfigs": [{ "Attacks": [{ "Damage": 1 }] }],
		"FinisherSkillModels": ["Punch"] })");
	Write("Hero.json", R"({ "$type": "UnitPreset", "Id": "Hero", "Skills": { "ActiveSkills": ["Punch"] } })");
	Write("Icons.json", R"({ "$type": "SkillsResources", "ResourcesList": [{ "Model": "Punch" }] })");
	Write("Sold.json", R"({ "$type": "SkillsDecoderConfiguration", "DecodedSkills": [
		{ "Id": "Kick", "SkillLevels": [{ "ActiveSkills": ["Kick"] }] },
		{ "Id": "Roll", "SkillLevels": [{ "ActiveSkills": ["Roll"] }] },
		{ "Id": "Later" }] })");
	// Ties the pieces together for Hero. Dash gets two findings, because Icons lists only Punch,
	// of the family Attack, and the keyboard has only Attack.
	Write("Buttons.json", R"({ "$type": "UnitsSkillsDictionary", "SkinDecoders": [{ "Preset": "Hero", "Decoder": "Sold",
		"ActiveSkillsResources": "Icons", "ActiveSkillsSequence": {
			"SkillsExecutionOrderByFamily": [
				{ "SkillFamily": "Attack", "Sequence": ["Punch", "Headbutt"] }, { "SkillFamily": "Dash" }] } }] })");
	const std::vector<std::string> found = FindingsIn(Folder);
	EXPECT_THAT(found, IsSupersetOf({
		HasSubstr("The hero has another skill with the key Punch, so this one does nothing."),
		HasSubstr("No button starts Roll: the ActiveSkillsSequence of Hero doesn't name it."),
		HasSubstr("Hero never has Headbutt: neither his preset nor his Decoder names it."),
		HasSubstr("Hero can buy Forgotten, which gives him nothing: his Decoder doesn't list it."),
		HasSubstr("The button Dash has no icon"),
		HasSubstr("No key presses the button Dash"),
		HasSubstr("Combo never finds Punch: the SkillFamily of finishers is ComboFinisher."),
	}));
	// Later is for sale and listed in the Decoder, though without SkillLevels, and that must bring
	// no finding.
	EXPECT_THAT(found, testing::Not(testing::Contains(HasSubstr("Later"))));
}

TEST_F(SkillsCheckTest, TellsWhoStandsInTheWayOfAnother)
{
	Write("Far.json", R"({ "$type": "SearchUnitConfig", "MinTargetsCount": 1, "MaxTargetsCount": 9, "ScanMethod": "Angle",
		"AngleScanVolumeConfig": { "AvailableDistance": { "y": 14 }, "HorizontalViewAngle": 150, "VerticalViewAngle": 60 } })");
	// Differs from Far only in its lower limit. With 4 targets both searches succeed, with 2 only
	// Far does, so there's no case for Whirl alone.
	Write("Crowd.json", R"({ "$type": "SearchUnitConfig", "$like": "Far", "MinTargetsCount": 3 })");
	Write("Leap.json", R"({ "$type": "OrderedSkillGroupModel", "SkillFamily": "Attack", "UseButtonTrigger": ["Hold"],
		"SearchConfig": "Far" })");
	Write("Whirl.json", R"({ "$type": "OrderedSkillGroupModel", "$like": "Leap", "Key": "Whirl", "SearchConfig": "Crowd" })");
	Write("Hero.json", R"({ "$type": "UnitPreset", "Id": "Hero", "Skills": { "ActiveSkills": ["Leap", "Whirl"] } })");
	Write("Icons.json", R"({ "$type": "SkillsResources", "ResourcesList": [{ "Model": "Leap" }] })");
	Write("Buttons.json", R"({ "$type": "UnitsSkillsDictionary", "SkinDecoders": [{ "Preset": "Hero",
		"ActiveSkillsResources": "Icons", "ActiveSkillsSequence": {
			"SkillsExecutionOrderByFamily": [{ "SkillFamily": "Attack", "Sequence": ["Leap", "Whirl"] }],
			"SkillInterruptors": [{ "Skill": "Leap", "NextAvailableSkills": ["Whirl", "Leap"] }] } }] })");
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	Load();
	std::vector<std::string> found;
	for (const LogLine& line : logged)
		found.push_back(line.Message);
	// The interruptor list names Whirl before Leap, so only the button's Sequence is to blame: one
	// message, not two.
	EXPECT_THAT(found, testing::Contains(HasSubstr("never used")).Times(1));
	EXPECT_THAT(found, testing::Contains(HasSubstr("Sequence[1]: Whirl is never used: Leap stands before it")));
}

// As long as it says nothing, whatever heroes can buy reaches them.
TEST_F(SkillsCheckTest, HasNothingToSayOfTheGame)
{
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	// The path is relative, so the test must run from the folder that holds content.
	Assets::Current().Load("content");
	for (const LogLine& line : logged)
		EXPECT_THAT(line.Message, testing::Not(HasSubstr("/skills/")));
}

TEST_F(SkillsCheckTest, RefusesSearchesThatNeverFindAnybody)
{
	Write("NoBlow.json", R"({ "$type": "ComboAttackSkillModel" })");
	Write("Ahead.json", R"({ "$type": "SearchUnitConfig", "MinTargetsCount": 1 })");
	// One Load reports both files, so a mistake in one doesn't hide the other's.
	EXPECT_THAT(ErrorOf([&] { Load(); }),
		AllOf(HasSubstr("NoBlow.json:1: A combo needs at least one of its ComboConfigs."),
			HasSubstr("Ahead.json:1: A search needs a MaxTargetsCount: where there are more, it fails.")));
}

TEST_F(SkillsCheckTest, RefusesSearchesWithoutAVolumeOfTheirOwnOrASharedOne)
{
	Write("Around.json", R"({ "$type": "AngleScanVolumePreset", "VolumeConfig": { "AvailableDistance": { "y": 5 } } })");
	// Has no volume of its own but borrows Around's, whose distance is 5. Near has neither and is
	// refused.
	Write("Shared.json", R"({ "$type": "SearchUnitConfig", "MaxTargetsCount": 1, "AngleScanVolumePreset": "Around" })");
	Write("Near.json", R"({ "$type": "SearchUnitConfig", "MaxTargetsCount": 1, "ScanMethod": "Angle" })");
	// A volume from 3 to 2 shrinks. The condition stands in the second line of the text, hence
	// Punch.json:2 below.
	Write("Punch.json", R"({ "$type": "ComboAttackSkillModel", "ComboConfigs": [{ "Attacks": [{ "Damage": 1 }] }],
		"DashRunCondition": { "MaxTargetsCount": 1, "MeshScanVolumeConfig": { "AvailableDistance": { "x": 3, "y": 2 } } } })");
	// Has no DashRunCondition at all, and mustn't be blamed for an empty one.
	Write("Kick.json", R"({ "$type": "ComboAttackSkillModel", "ComboConfigs": [{ "Attacks": [{ "Damage": 1 }] }] })");
	EXPECT_THAT(ErrorOf([&] { Load(); }),
		AllOf(HasSubstr("A search by angles needs a distance above 0."),
			HasSubstr("Punch.json:2: DashRunCondition: The AvailableDistance of a search's volume must grow."),
			testing::Not(HasSubstr("Kick.json:1: DashRun")),
			testing::Not(HasSubstr("Shared.json"))));
}

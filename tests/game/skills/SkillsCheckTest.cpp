#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "engine/assets/Assets.h"
#include "tests/ErrorOf.h"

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
	std::filesystem::path Folder = std::filesystem::temp_directory_path() / ("rooftop-skills-" + std::to_string(getpid()));

	SkillsCheckTest() { std::filesystem::create_directory(Folder); }
	~SkillsCheckTest() override { std::filesystem::remove_all(Folder); }

	void Write(const char* file, const char* text) { std::ofstream(Folder / file) << text; }
	void Load() { Assets::Current().Load(Folder.string()); }
};

} // namespace

TEST_F(SkillsCheckTest, FindsWhatWouldNotWork)
{
	Write("Punch.json", R"({ "$type": "SkillsSequenceModel", "SkillFamily": "Attack" })");
	Write("Attack.json", R"({ "$type": "OrderedSkillGroupModel", "OrderedSkillModels": ["Punch"] })");
	Write("Kick.json", R"({ "$type": "SkillsSequenceModel", "Key": "Punch" })");
	Write("Hero.json", R"({ "$type": "UnitPreset", "Id": "Hero",
		"Skills": { "ActiveSkills": ["Attack", "Punch", { "$type": "SkillsSequenceModel" }, "Kick"] } })");
	Write("Buttons.json", R"({ "$type": "UnitsSkillsDictionary", "SkinDecoders": [{ "ActiveSkillsSequence":
		{ "SkillsExecutionOrderByFamily": [{ "SkillFamily": "Defend", "Sequence": ["Punch"] }] } }] })");
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	Load();
	std::vector<std::string> found;
	for (const LogLine& line : logged)
		found.push_back(line.Message);
	EXPECT_THAT(found, IsSupersetOf({HasSubstr("ActiveSkills[0]: Attack must stand behind its member Punch."),
						   HasSubstr("ActiveSkills[2]: This needs a skill with a key."),
						   HasSubstr("ActiveSkills[3]: Another skill before it has the key Punch"),
						   HasSubstr("Sequence[0]: The button Defend never starts Punch, whose SkillFamily is Attack.")}));
}

TEST_F(SkillsCheckTest, RefusesSearchesThatNeverFindAnybody)
{
	Write("Near.json", R"({ "$type": "SearchUnitConfig", "MaxTargetsCount": 1, "ScanMethod": "Angle" })");
	Write("Ahead.json", R"({ "$type": "SearchUnitConfig", "MinTargetsCount": 1 })");
	EXPECT_THAT(ErrorOf([&] { Load(); }),
		AllOf(HasSubstr("Near.json:1: A search by angles needs an AvailableDistance above 0."),
			HasSubstr("Ahead.json:1: A search needs a MaxTargetsCount: where there are more, it fails.")));
}

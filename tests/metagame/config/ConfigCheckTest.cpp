/*
 * Describes two small record types, reads a document full of mistakes into them and checks that
 * ConfigCheck tells each with its file, line and path.
 */
#include "base/ids/SceneId.h"
#include "base/ids/SkillId.h"
#include "metagame/config/ConfigCheck.h"

using namespace rooftop;

namespace rooftop {

struct Lesson
{
	SkillId Id;
	int Level = 0;
	SkillId Needs;
	SceneId Scene;
	DESCRIBED(Lesson)
};

struct School
{
	List<Owned<Lesson>> Lessons;
	List<SkillId> Exams;
	Owned<Lesson> Last;
	DESCRIBED(School)
};

DESCRIBE(Lesson, Id, Level, Needs, Scene)
DESCRIBE(School, Lessons, Exams, Last)

} // namespace rooftop

TEST(ConfigCheck, TellsEveryFindingWithItsPlace)
{
	ContentReader reader;
	School school;
	reader.Read("School.json", R"({
		"Lessons": [
			{ "Id": "Kick", "Level": 1, "Needs": "", "Scene": "City" },
			{ "Id": "Zip", "Level": 2, "Needs": "Kick", "Scene": "City" },
			{ "Id": "Kick", "Level": 4 },
			{ "Level": 5, "Needs": "Zap", "Scene": "Moon" },
			null
		],
		"Exams": ["Zip", "Fly"]
	})", school);

	ConfigCheck check(reader);
	// Makes the lessons' ids known, so that CheckReferences can find "Kick" and miss "Zap" and
	// "Fly".
	check.Define(school.Lessons, &Lesson::Id);
	// The third level should be 3 and is 4. The 5 after it is no finding, since counting goes on
	// from the level that was found.
	check.Consecutive(school.Lessons, &Lesson::Level);
	check.Unique(school.Lessons, &Lesson::Scene);
	check.Part(school.Last);
	check.NotEmpty(school.Exams);
	// Scene ids were never defined here, so "Moon" isn't looked up.
	check.CheckReferences(school);
	// The reader's own finding comes first. Those of the check follow by line, and within a line
	// in the order of the calls above.
	EXPECT_THAT(reader.Errors(), testing::ElementsAre(
		"School.json:7: Lessons[4]: Expected an object, found null.",
		"School.json:1: Last: This is missing.",
		"School.json:4: Lessons[1].Scene: City stands here twice.",
		"School.json:5: Lessons[2].Id: \"Kick\" is defined twice.",
		"School.json:5: Lessons[2].Level: This should be 3.",
		"School.json:5: Lessons[2]: The id is missing.",
		"School.json:6: Lessons[3].Id: The id is missing.",
		"School.json:6: Lessons[3].Needs: There is no \"Zap\".",
		"School.json:9: Exams[1]: There is no \"Fly\"."));
}

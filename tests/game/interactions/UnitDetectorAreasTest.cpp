/*
 * Checks how a list of area actions is asked to start for a unit: in order up to the first that
 * starts, or to the end of the list when TryStartAll is set. The test action Ask records its name
 * and gives the answer written in the JSON.
 */
#include "base/records/Json.h"
#include "game/combat/ICombatManager.h"
#include "game/interactions/areas/UnitDetectorAreaActions.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;

namespace rooftop {

struct Ask final : IUnitDetectorAreaAction
{
	std::string Name;
	bool Starts = false;
	// Static, because the reader creates the actions and the test holds none of them. Taking the
	// list with exchange empties it for the next check.
	inline static std::vector<std::string> Asked;

	bool TryStart(IUnit&) const override
	{
		Asked.push_back(Name);
		return Starts;
	}

	DESCRIBED(Ask)
};
DESCRIBE(Ask, Name, Starts)

} // namespace rooftop

using UnitDetectorAreasTest = UnitWorld;

TEST_F(UnitDetectorAreasTest, TheFirstThatBeginsIsEnoughUnlessAllAreWanted)
{
	IUnit& hero = SpawnHero("Korvex");
	auto actions = ReadDocument<UnitDetectorAreaActions>(R"({ "Actions": [
		{ "$type": "Ask", "Name": "A" }, { "$type": "Ask", "Name": "B", "Starts": true }, { "$type": "Ask", "Name": "C" }] })");
	EXPECT_TRUE(actions->TryStart(hero));
	EXPECT_THAT(std::exchange(Ask::Asked, {}), ElementsAre("A", "B"));
	actions->TryStartAll = true;
	EXPECT_TRUE(actions->TryStart(hero));
	EXPECT_THAT(std::exchange(Ask::Asked, {}), ElementsAre("A", "B", "C"));
	// Without actions there is nothing that could start.
	EXPECT_FALSE(UnitDetectorAreaActions().TryStart(hero));
}

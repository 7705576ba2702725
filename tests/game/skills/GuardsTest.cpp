/*
 * Has a hero start the Decoding skill and checks that its panel and his absorbing health are there
 * while it runs and gone once it is interrupted.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct GuardsTest : UnitWorld
{
	static const SceneObject* Panel() { return Scenes::Current().FindObject("DecodingPanel(Clone)"); }
};

} // namespace

TEST_F(GuardsTest, WhoDecodesHasHisPanelAndHisShieldUntilHeIsInterrupted)
{
	IUnit& decoder = SpawnHero("Korvex");
	Pass(0.1f);
	IActiveSkill& skill = decoder.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>("Decoding"));
	// The second round starts the interrupted skill again elsewhere, so a panel that came up at
	// the old place would be noticed.
	for (const Vector3 place : {Vector3(0, 0, 0), Vector3(0, 0, 2)})
	{
		decoder.Body().ForceMoveTo(place);
		skill.Use(ButtonState::None, {});
		Pass(5);
		EXPECT_EQ(skill.Status(), SkillStatus::Running);
		EXPECT_GT(decoder.State().AbsorbHealth().Value(), 0);
		ASSERT_TRUE(Panel());
		EXPECT_LT(Distance(Panel()->Position(), decoder.Body().Position()), 0.1f);

		EXPECT_FALSE(skill.TryInterrupt(5)) << "that was a blow";
		skill.Interrupt();
		// The shield has to go with the interruption itself, while the panel is given another 0.1
		// s.
		EXPECT_EQ(decoder.State().AbsorbHealth().Value(), 0);
		Pass(0.1f);
		EXPECT_FALSE(Panel());
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

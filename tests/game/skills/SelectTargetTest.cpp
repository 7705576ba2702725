/*
 * Checks how the component on the hero picks a target and reports it. The fixture hands it a
 * recording selector in place of the game's own, so a test can read what was selected and how
 * often it was reset.
 */
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/search/SelectTargetComponent.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/game/units/UnitWorld.h"

// Whom the player's hero has in view.

using namespace rooftop;

namespace {

struct Selector final : ITargetSelector
{
	Ref<IUnit> Selected;
	int Resets = 0;

	// Only counts. Selected keeps its old value, so it becomes empty again only through a
	// SetTarget without a unit.
	void Reset() override { ++Resets; }
	void SetTarget(const ISelectableTarget& target) override { Selected = target.Unit(); }
};

struct SelectTargetTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 5});
	Selector Selection;
	SelectTargetComponent& Eyes = *ObjectOf(Hero).Find<SelectTargetComponent>();

	SelectTargetTest()
	{
		Eyes.Construct(Selection, Get<IConfigProviderService>());
		Pass(0.5f);
	}

	// Gives the game's selector back before Selection is destroyed, as the hero and his component
	// outlive the members of this fixture.
	~SelectTargetTest() override { Eyes.Construct(Get<ITargetSelector>(), Get<IConfigProviderService>()); }
};

} // namespace

TEST_F(SelectTargetTest, InABattleItIsWhoeverTheFirstSearchFinds)
{
	EXPECT_FALSE(Selection.Selected);
	Thug.State().Attributes().TryApply(UnitAttribute::HasAgro);
	Pass(0.3f);
	EXPECT_EQ(Selection.Selected.Get(), &Thug);

	// An entry without a condition is never used.
	Eyes.Config.Conditions[0].UnitCondition = nullptr;
	// Disabling resets the selector once. Enabling searches immediately, and as the first entry is
	// now skipped, the thug is no longer reported.
	Eyes.SetEnabled(false);
	EXPECT_EQ(Selection.Resets, 1);
	Eyes.SetEnabled(true);
	EXPECT_FALSE(Selection.Selected) << "at once, without waiting for a tick";
}

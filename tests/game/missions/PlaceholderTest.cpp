/*
 * Checks that a placeholder in a scene brings a unit under its own object, applies its list of
 * spawn behaviours to it, and takes it away again when that object is destroyed.
 */
#include "base/ids/UnitId.h"
#include "engine/scene/Scenes.h"
#include "game/missions/places/SpawnEnvironmentNPCPlaceholderView.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitsDatabase.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

using PlaceholderTest = UnitWorld;

TEST_F(PlaceholderTest, SomebodyStandsInAMissionAndGoesWithIt)
{
	SceneObject& place = Scenes::Current().Create("Bench");
	place.SetPosition({-7, 0.15f, 9});
	auto& somebody = place.Add<SpawnEnvironmentNPCPlaceholderView>(&Game.Engine.Services());
	somebody.UnitPreset = Get<IUnitsDatabase>().Get(UnitId("Passerby"));
	auto sits = std::make_shared<SetAttributeSpawnBehaviour>();
	sits->UnitAttribute = UnitAttribute::Crouch;
	somebody.SpawnBehaviours.Add(Owned<ISpawnBehaviour>(sits));
	auto talks = std::make_shared<SetIdleAnimationSpawnBehaviour>();
	talks->Delay = {0.1f, 0.2f};
	somebody.SpawnBehaviours.Add(Owned<ISpawnBehaviour>(talks));

	// At 0.05 the unit is already there, but the animation, due after a delay of 0.1 to 0.2, is
	// still pending. Destroying the place now and letting another 0.5 pass shows that the pending
	// behaviour doesn't trip over a unit that is gone.
	Pass(0.05f);
	const Ref<IUnit> unit = place.FindInChildren<IUnit>();
	ASSERT_TRUE(unit);
	EXPECT_EQ(unit->Body().Position(), place.Position());
	EXPECT_TRUE(unit->State().Attributes().Has(UnitAttribute::Crouch));
	EXPECT_TRUE(unit->State().Attributes().Has(UnitAttribute::HasCustomScenarioBehaviour));
	place.Destroy();
	Pass(0.5f); // also the animation that was to come
	EXPECT_FALSE(unit);
	EXPECT_THAT(Complaints(), IsEmpty());
}

/*
 * Checks the flight gear that comes with two heroes' skins. Repulsor flames have to follow the
 * FloatInAir attribute, so the test toggles it and counts burning flames after a short pass of
 * time. Wings are driven directly through IWingsSuit, and the result is read from the left wing's
 * rotation and its particle emission.
 */
#include "engine/rendering/ParticleSystem.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IRepulsorsSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IWingsSuit.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPoolableElement.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

struct FlightGearTest : UnitWorld
{
	// The flames that burn on a hero.
	static int CountFlames(const IUnit& hero)
	{
		int count = 0;
		for (const EffectPoolableElement* flame : hero.Body().Transform().FindAllInChildren<EffectPoolableElement>())
			count += flame->Object().IsActiveInHierarchy();
		return count;
	}
};

} // namespace

TEST_F(FlightGearTest, RepulsorsBurnWhileTheirHeroFloats)
{
	IUnit& hero = SpawnHero("VuvaVor");
	Pass(0.2f);
	EXPECT_EQ(CountFlames(hero), 0);
	hero.Body().Transform().SetPosition({0, 10, -30});
	hero.State().Attributes().TryApply(UnitAttribute::FloatInAir);
	// The flames get 0.2 s to follow the attribute before they are counted.
	Pass(0.2f);
	EXPECT_EQ(CountFlames(hero), 4);
	hero.State().Attributes().TryRemove(UnitAttribute::FloatInAir);
	Pass(0.2f);
	EXPECT_EQ(CountFlames(hero), 0);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(FlightGearTest, WingsBendWithTheWay)
{
	IUnit& hero = SpawnHero("Vurever");
	Pass(0.2f);
	IWingsSuit& wings = *hero.Skin().Find<IWingsSuit>();
	const SceneObject& left = *hero.Skin().Transform()->FindChild("LeftWing");
	const auto bend = [&](const Vector3& way) {
		wings.SetTilt(way);
		const float angle = left.LocalRotation().ToEuler().z;
		// Euler angles may come back as 0 to 360, so a bend of -60 that is read as 300 becomes -60
		// again.
		return angle > 180 ? angle - 360 : angle;
	};
	EXPECT_NEAR(bend(Vector3::Forward), 0, 0.1f);
	EXPECT_NEAR(bend(Vector3::Up), 30, 0.1f);
	// Straight up bends the wing by 30 degrees, and halfway between forward and down bends it by
	// 60 the other way.
	EXPECT_NEAR(bend({0, -1, 1}), -60, 0.1f);

	const auto& air = *left.Find<ParticleSystem>();
	EXPECT_EQ(air.Emission.Max, 0);
	wings.SetLeftTrailPower(1);
	// The trail's power sets the upper bound of the emission: 0 before any call, 30 at full power.
	EXPECT_EQ(air.Emission.Max, 30);
}

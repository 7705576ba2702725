/*
 * Turns beacons on and off through the beacon service and checks which ones then stand in the
 * active scene. The fixture spawns a hero and measures places from where he started, because a
 * beacon's height depends on his distance. Beacons that are switched off remain as inactive
 * objects for reuse, so the tests count the visible ones and not the objects. A last test goes
 * through the authored settings of each marker kind.
 */
#include "app/composition/GameStart.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/Scenes.h"
#include "game/camera/BeaconConfiguration.h"
#include "game/camera/IBeaconService.h"
#include "game/camera/beacons/Beacon.h"
#include "game/missions/IndicatorSetConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

#include <algorithm>

using namespace rooftop;

namespace {

struct BeaconsTest : UnitWorld
{
	static std::vector<Beacon*> Seen()
	{
		std::vector<Beacon*> seen;
		// A pooled beacon keeps its object but has an inactive transform, so the component alone
		// does not prove that it is shown.
		for (const SceneObject& object : Scenes::Current().Active().Objects())
			if (auto* beacon = object.Find<Beacon>(); beacon && beacon->BeaconTransform->IsActiveInHierarchy())
				seen.push_back(beacon);
		return seen;
	}

	// In metres from the hero.
	Vector3 Away(float distance) const { return Start + Vector3::Forward * distance; }

	// Turns a beacon on, gives it 0.1 s to take its height and turns it off again, so calls do not
	// affect each other. No visible beacon counts as height 0.
	float HeightAt(float distance)
	{
		Beacons.TurnOn(IndicatorType::ReachPoint, Away(distance));
		Pass(0.1f);
		const auto seen = Seen();
		const float height = seen.empty() ? 0 : seen.front()->BeaconTransform->LocalScale().y;
		Beacons.TurnOff(IndicatorType::ReachPoint);
		return height;
	}

	IUnit& Hero = SpawnHero("Korvex");
	// Must stay below Hero, since members are initialised in order of declaration. It is a copy,
	// so distances do not change if he moves.
	const Vector3 Start = Hero.Body().Position();
	IBeaconService& Beacons = Get<IBeaconService>();
};

} // namespace

TEST_F(BeaconsTest, RiseWithTheDistanceAndAreGoneNearBy)
{
	EXPECT_EQ(HeightAt(5), 0);
	EXPECT_GT(HeightAt(20), 0.1f);
	EXPECT_GT(HeightAt(60), HeightAt(20));
	EXPECT_NEAR(HeightAt(200), Get<const BeaconConfiguration>().GetBeaconInfo(IndicatorType::ReachPoint).MaxHeight, 0.01f);
}

TEST_F(BeaconsTest, StandOncePerKindAndPlaceAndAreUsedAgain)
{
	Beacons.TurnOn(IndicatorType::Fight, Away(50));
	// The same kind at the same place again adds nothing.
	Beacons.TurnOn(IndicatorType::Fight, Away(50));
	Pass(0.1f);
	ASSERT_EQ(Seen().size(), 1u);
	Beacon* first = Seen().front();
	EXPECT_EQ(first->Renderers[0]->OwnMaterial().Colors[ShaderProperty("_Color")],
		Get<const IndicatorSetConfig>().Get(IndicatorType::Fight).IconColor);

	// One metre further counts as another place, and another kind at the same place also gets its
	// own beacon. Graffiti gets none, so three stand: Fight at 50 and 51, Portal at 50.
	Beacons.TurnOn(IndicatorType::Fight, Away(51));
	Beacons.TurnOn(IndicatorType::Portal, Away(50));
	Beacons.TurnOn(IndicatorType::Graffiti, Away(50)); // the player should find those
	Pass(0.1f);
	EXPECT_EQ(Seen().size(), 3u);
	// With a place given, just the beacon there goes, and the Fight at 51 stays.
	Beacons.TurnOff(IndicatorType::Fight, Away(50));
	EXPECT_EQ(Seen().size(), 2u);
	// The beacon freed above is moved to the new place, which the old pointer shows.
	Beacons.TurnOn(IndicatorType::Encounter, Away(40));
	EXPECT_EQ(first->Object().Position(), Away(40));
	// Without a place the remaining Fight goes, leaving Portal and Encounter. Repeating it does no
	// harm.
	Beacons.TurnOff(IndicatorType::Fight);
	Beacons.TurnOff(IndicatorType::Fight);
	EXPECT_EQ(Seen().size(), 2u);
}

TEST_F(BeaconsTest, ThoseOfAnotherSceneAreForgotten)
{
	Beacons.TurnOn(IndicatorType::Fight, Vector3(0, 0, 100));
	Beacons.TurnOn(IndicatorType::Portal, Vector3(0, 0, 100));
	// One beacon is left standing and one waits for reuse. Both belong to the old scene, so
	// neither may be handed out after the visit.
	Beacons.TurnOff(IndicatorType::Portal);
	VisitScene(Game.Engine, "City");
	EXPECT_TRUE(Seen().empty());
	Beacons.TurnOn(IndicatorType::Fight, Vector3(0, 0, 100));
	Beacons.TurnOn(IndicatorType::Portal, Vector3(0, 0, 100));
	EXPECT_EQ(Seen().size(), 2u);
}

TEST_F(BeaconsTest, AreAuthoredForEachKindOfMarkerThatMayHaveOne)
{
	const auto& beacons = Get<const BeaconConfiguration>();
	// Going through the enum's own names means that a kind added later is checked too, unless it
	// is excluded.
	for (const EnumName& name : DescriptionOf<IndicatorType>()->Names)
	{
		const auto type = static_cast<IndicatorType>(name.Value);
		if (std::ranges::find(beacons.ExcludeFromMissions, type) != beacons.ExcludeFromMissions.end())
			continue;
		const BeaconConfig& info = beacons.GetBeaconInfo(type);
		EXPECT_GT(info.MaxDistance, info.MinDistance) << name.Name;
		EXPECT_NO_THROW(Get<const IndicatorSetConfig>().Get(type)) << name.Name;
	}
}

/*
 * Tries out single parts of a spawned unit: its removal, its health with the cries that go with
 * it, the wind of a fall, and the ground that carries it. Time matters in most of it, so the tests
 * step through frames with Pass and look in between.
 */
#include "engine/audio/AudioSource.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/ISoundSystem.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"
#include "tests/game/HeardSounds.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

using UnitPartsTest = UnitWorld;

} // namespace

TEST_F(UnitPartsTest, WhoIsSentAwayAtOnceGoesWithoutAWord)
{
	// The three are spawned before the loop begins and destroyed without a frame between, so none
	// of them has lived through an update.
	for (IUnit* unit : {&SpawnNeutral("Passerby", {0, 0, 5}), &SpawnEnemy("Thug", {3, 0, 5}), &SpawnHero("Varu", {0, 0, 9})})
		unit->Body().Destroy();
	Pass(0.1f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(UnitPartsTest, TheHurtDoNotCryAtEveryBlow)
{
	HeardSounds sounds;
	IHealthSystem& hero = SpawnHero("Korvex").Health();
	// Of 100 health 70 go, then the 30 that are left. Two blows in the same frame make one cry;
	// after 0.55 s even a blow of 0 is heard again.
	EXPECT_EQ(hero.Subtract(70), 70);
	EXPECT_EQ(hero.Subtract(50), 30) << "no more than he has";
	EXPECT_THAT(sounds.Keys, SizeIs(1));
	Pass(0.55f);
	hero.Subtract(0);
	EXPECT_THAT(sounds.Keys, SizeIs(2));

	IUnit& thug = SpawnEnemy("Thug", {0, 0, 9});
	thug.Health().Subtract(5);
	EXPECT_EQ(sounds.Place, thug.Body().Position()) << "he is heard where he stands";

	// 0.125 of 100 is 12.5, and the half is dropped.
	hero.SetNormalize(0.125f);
	EXPECT_EQ(hero.CurrentHp(), 12);
	hero.Init(110);
	hero.Subtract(109);
	// 1 / 110 * 110 may come out just below 1 and be cut to 0, so whoever had health left keeps at
	// least 1.
	hero.SetNormalize(hero.Normalize());
	EXPECT_EQ(hero.CurrentHp(), 1) << "nobody dies of a change of heroes";
	hero.Restore();
	EXPECT_EQ(hero.Normalize(), 1);
}

TEST_F(UnitPartsTest, WhoFallsHearsTheWindForAsLongAsItLasts)
{
	const IUnit& hero = SpawnHero("Korvex");
	const auto& wind = *ObjectOf(hero).FindChild("Falling")->Find<AudioSource>();
	hero.Sounds().StopFallingSound();
	hero.Sounds().PlayFallingSound();
	Pass(0.25f);
	EXPECT_GT(wind.Volume, 0);
	EXPECT_LT(wind.Volume, 0.8f);
	Pass(0.5f);
	EXPECT_FLOAT_EQ(wind.Volume, 0.8f);

	// He falls again 0.1 s after the stop. What that stop had begun must not silence the new fall,
	// hence the look 0.6 s later, when a stop would long have taken effect.
	hero.Sounds().StopFallingSound();
	Pass(0.1f);
	hero.Sounds().PlayFallingSound();
	Pass(0.6f);
	EXPECT_TRUE(wind.IsPlaying()) << "the end of a fall that went on";
	hero.Sounds().StopFallingSound();
	Pass(0.4f);
	EXPECT_FALSE(wind.IsPlaying());
}

TEST_F(UnitPartsTest, WhoStandsOnATruckRidesAlong)
{
	SceneObject& truck = Scenes::Current().Create("Truck");
	truck.SetLayer(Layers::Current().Find(LayerName::Car));
	truck.Add<BoxCollider>().Size = Vector3(2, 1, 6);
	// At a height of 1 with its centre at 0.5, the truck's roof is at 1, where the hero is set
	// down.
	truck.SetPosition({0, 0.5f, -30});
	const IUnitBody& hero = SpawnHero("Korvex", {0, 1, 0}).Body();
	Pass(0.5f);
	const float start = hero.Position().z;
	for (int frame = 0; frame < 60; ++frame)
	{
		truck.SetPosition(truck.Position() + Vector3(0, 0, 1.5f / 60));
		Pass(1.0f / 60);
	}
	EXPECT_NEAR(hero.Position().z - start, 1.5f, 0.1f);
	EXPECT_NEAR(hero.Position().y, 1, 0.05f);

	// A metre in one frame is too fast to follow: at 20 metres a second he makes 20 / 60 = 0.33 of
	// it, so 1.5 becomes 1.83.
	truck.SetPosition(truck.Position() + Vector3(0, 0, 1));
	Pass(1.0f / 60);
	EXPECT_NEAR(hero.Position().z - start, 1.83f, 0.1f) << "at 20 metres a second he catches up";
	// The second truck is put in the same place before the first goes, so he keeps a floor but
	// must not make up the missing 0.67.
	SceneObject& other = Scenes::Current().Create("Truck");
	other.SetLayer(truck.Layer());
	other.SetPosition(truck.Position());
	other.Add<BoxCollider>().Size = Vector3(2, 1, 6);
	truck.Destroy();
	Pass(0.5f);
	EXPECT_NEAR(hero.Position().z - start, 1.83f, 0.1f) << "whoever has lost his truck stays behind, also on the next one";

	other.SetPosition(other.Position() + Vector3(0, 0, 50));
	other.SetActive(false);
	Pass(1);
	EXPECT_NEAR(hero.Position().z - start, 1.83f, 0.5f) << "what is switched off carries nobody";
}

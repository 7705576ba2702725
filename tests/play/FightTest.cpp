/*
 * Lets a scripted player fight whole brawls and checks who wins. A Brawl is told how many may
 * attack at once, then gets one mission for each Come, and Fight starts them and steers the hero
 * until all are complete, he is dead or time is up. Meanwhile each hit that is signalled adds a
 * line to Story, which also serves to show that the same seed gives the same fight.
 */
#include "base/events/SignalBus.h"
#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "game/enemies/BrainConfig.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/SpawnPointId.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/kinds/MissionLoopFactory.h"
#include "game/missions/kinds/MissionsStructureConstructor.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

// The brawl of content/missions/StreetBrawl.json, against a player who knows one trick: he runs to whoever is nearest and
// presses the attack key.
class Brawl : UnitWorld
{
public:
	Brawl() : UnitWorld(PlayedOn::Pc)
	{
		Hero.Body().Transform().SetPosition(Get<ISpawnPointsProvider>().Get(SpawnPointId("StreetMiddle")).Position());
		Get<IBotTargetsStorage>().Add(Hero);
		Pass(0.5f);
		// Seeded after the world is built and has run for a moment, so that numbers drawn during
		// the setup don't shift those of the fight.
		Random::OfEngine() = Random(1); // he wins seven fights of eight
	}
	// A gtest fixture stays abstract without this, and here a Brawl is made by hand inside a plain
	// TEST.
	void TestBody() override {}

	// Seven enemies for each time that this is called.
	void Come()
	{
		auto& mission = _missions.emplace_back(Get<MissionLoopFactory>().Create(*Get<MissionsStructureConstructor>().ConstructMission(
			{.StartPoint = SpawnPointId("StreetMiddle")}, std::array{GameObjectAssetId("StreetBrawl")})));
		_ends.push_back(mission->OnComplete.Subscribe([this] { ++_won; }));
		// The mission is only prepared here. Fight starts all of them together, so every Come has
		// to be called before it.
		_running.Start(mission->Prepare());
		Pass(1);
	}

	// So many of them at once.
	void LetAttack(int count)
	{
		// Changes a copy and sets that for this hero alone. The limit goes into the whole and into
		// each group.
		auto turns = CopyOf(*Get<IBotsBrainConfigStorage>().GetTargetConfig(Hero));
		turns->MaxAttackers = count;
		for (BotGroupConfig& group : turns->BaseGroupConfigs)
			group.MaxAttackers = count;
		Get<IBotsBrainConfigStorage>().SetConfigForTarget(Hero, turns.Share());
	}

	// Until one side is beaten. True if that is theirs.
	bool Fight()
	{
		// A turn of the loop passes 0.05 and 0.1 s, which makes 400 turns a minute; five minutes
		// are 2000 turns. Running out of them counts as not won.
		constexpr int Minutes = 5;
		for (auto& mission : _missions)
			mission->Play();
		for (int tap = 0; tap < Minutes * 400 && _won < std::ssize(_missions) && !IsBeaten(); ++tap)
		{
			if (HasReachedNearest())
				Input::Current().Press(Key::J);
			Pass(0.05f);
			// Let go in every turn, so that the next press is a new one and not a key held down.
			Input::Current().Release(Key::J);
			Pass(0.1f);
		}
		// Winning takes both: if he falls in the turn that completes the last mission, the fight
		// is lost.
		return _won == std::ssize(_missions) && !IsBeaten();
	}

	// Who hit whom, and when: for whoever wants to read a fight.
	std::string Story;

	using UnitWorld::Complaints;

private:
	// He runs there until he has.
	bool HasReachedNearest()
	{
		// A length of 100 stands for nobody. With no enemy nearer than that he isn't far from
		// anyone, so he stays where he is and strikes the air.
		Vector3 way = Vector3::Forward * 100;
		for (const Ref<IUnit>& enemy : Get<IActiveEnemyProvider>().AliveEnemies())
			if (const Vector3 there = enemy->Body().Position() - Hero.Body().Position(); there.Length() < way.Length())
				way = there;
		const bool isFar = way.Length() > 2 && way.Length() < 100;
		const Camera* camera = Camera::FindMain();
		const Vector3 ahead = camera ? camera->Object().Forward() : Vector3::Forward;
		const Vector3 right = camera ? camera->Object().Right() : Vector3::Right;
		// The way is split along the camera's axes, and two keys may be held at once. With the
		// camera looking along z, a way of (3, 0, 3) holds W and D, while (0.5, 0, 3) holds W
		// alone. Once he is near, all four are let go.
		Hold(Key::W, isFar && Dot(way, ahead) > 1);
		Hold(Key::S, isFar && Dot(way, ahead) < -1);
		Hold(Key::D, isFar && Dot(way, right) > 1);
		Hold(Key::A, isFar && Dot(way, right) < -1);
		return !isFar;
	}

	static void Hold(Key key, bool isHeld) { isHeld ? Input::Current().Press(key) : Input::Current().Release(key); }

	bool IsBeaten() const { return Hero.State().Attributes().HasAny(UnitAttribute::DeadAttributes); }
	static std::string_view NameOf(const Ref<IUnit>& unit) { return unit ? unit->Stats().Preset().Id.View() : "somebody"; }

	void Tell(const SubtractUnitHealthSignal& hit)
	{
		std::ostringstream line;
		line << FrameLoop::Current().Time().Time() << " s: " << NameOf(hit.Sender) << " hits " << NameOf(hit.Unit) << " for "
			 << hit.SubtractedHealth << ", " << hit.Unit->State().Health().Value() << " left\n";
		Story += line.str();
	}

	IUnit& Hero = SpawnHero("Korvex");
	std::vector<std::shared_ptr<IMissionLoop>> _missions;
	std::vector<Subscription> _ends;
	int _won = 0;
	Flows _running;
	// Declared last and therefore destroyed first, before the Story that its handler writes to.
	Subscription _hits = Game.Engine.Services().Signals().Subscribe<SubtractUnitHealthSignal>(
		[this](const SubtractUnitHealthSignal& hit) { Tell(hit); });
};

} // namespace

TEST(FightTest, AHeroBeatsSevenWhoTakeTurnsAndNotFourteenWhoDoNot)
{
	std::string stories[2];
	for (std::string& story : stories)
	{
		Brawl brawl;
		brawl.LetAttack(1);
		brawl.Come();
		EXPECT_TRUE(brawl.Fight()) << brawl.Story;
		EXPECT_THAT(brawl.Complaints(), testing::IsEmpty());
		story = brawl.Story;
	}
	EXPECT_EQ(stories[0], stories[1]) << "the same fight again";
	std::cout << stories[0];

	// Two missions of seven: to win he would have to complete both.
	Brawl brawl;
	brawl.LetAttack(2);
	brawl.Come();
	brawl.Come();
	EXPECT_FALSE(brawl.Fight()) << brawl.Story;
	EXPECT_THAT(brawl.Complaints(), testing::IsEmpty());
}

/*
 * Plays a placed arena mission in which enemies step out of portals, from its preparation to its
 * removal. Prepare runs the mission's flow, Play opens the portals, and BeatAll strikes down
 * whoever is there until the mission reports its end. The tests follow it through the active
 * enemies, the open portals, the pooled effects and the progress popup. Play has to come after
 * Prepare, and Clear or Remove ends a round.
 */
#include "engine/flow/Flows.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/DamageObject.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/missions/places/ArenaPortal.h"
#include "game/missions/waves/ArenaWavePhase.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "tests/game/combat/FightWorld.h"
#include "ui/battle/arena/ArenaProgressViewModel.h"
#include "ui/navigation/IWindowProvider.h"

using namespace rooftop;
using testing::Contains;
using testing::IsEmpty;
using testing::Not;

namespace {

// The portals stand around the middle of the street.
struct ArenaTest : FightWorld
{
	void Prepare()
	{
		Running.Start(Mission->Prepare());
		// Gives the flow time to finish, as the mission is played right after this.
		Pass(1);
	}

	void Play()
	{
		Prepare();
		Mission->Play([this] { IsOver = true; });
	}

	std::vector<std::string> OpenPortals() const
	{
		std::vector<std::string> open;
		for (const SceneObject& child : Mission->Info()->MissionEnvironmentGameObject()->Children())
			if (const auto* portal = child.Find<ArenaPortal>(); portal && portal->IsPortalActive())
				open.push_back(child.Name());
		return open;
	}

	std::size_t CountIn() { return Get<IActiveEnemyProvider>().AliveEnemies().size(); }
	std::size_t CountEffects()
	{
		const EffectSelector effect("FX_Portal");
		// Counts the effects that are out of the pool, so it drops to 0 once the portals have
		// given theirs back.
		return Get<EffectsPoolsManger>().GetPool<EffectPoolableElement>(effect).GetActiveElements().size();
	}

	void BeatAll()
	{
		const auto alive = Get<IActiveEnemyProvider>().AliveEnemies();
		// Works on a copy, because an enemy that dies may leave the provider's list while the loop
		// is still going through it.
		for (const Ref<IUnit>& enemy : std::vector(alive.begin(), alive.end()))
		{
			auto hit = NewHit("LightHit", Hero);
			hit->Damage = 1000;
			enemy->TakeHit(hit);
			// Counts one for each enemy hit. A total of 7 therefore means that the single blow was
			// enough every time; a survivor would be counted again.
			++Beaten;
		}
	}

	IUnit& Hero = SpawnHero("Korvex", {0, 0, 14});
	std::shared_ptr<PlacedMission> Mission = Get<PlacedMissions>().Place(
		{.StartPoint = SpawnPointId("StreetMiddle")}, std::array{GameObjectAssetId("PortalFight")});
	std::shared_ptr<ArenaProgressViewModel> Popup = Get<IWindowProvider>().GetPopup<ArenaProgressViewModel>(true);
	std::size_t Beaten = 0;
	bool IsOver = false;
	Flows Running;
};

} // namespace

TEST_F(ArenaTest, EnemiesStepOutOfPortalsUntilAllAreBeaten)
{
	Play();
	EXPECT_EQ(OpenPortals().size(), 3u);
	// The portals are open at once, but it takes up to a second for the enemies to come out.
	EXPECT_EQ(CountIn(), 0u);
	EXPECT_TRUE(Popup->IsPopupEnabled.Value());
	Pass(1);
	EXPECT_EQ(CountIn(), 3u);

	BeatAll(); // three portals are still open, so one more comes now, and the others later
	Pass(1);
	EXPECT_EQ(CountIn(), 1u);
	EXPECT_NEAR(Popup->Progress.Value(), 3.0f / 7, 0.1f);
	// Ten rounds are more than the four remaining enemies need; the limit keeps a mission that
	// gets stuck from looping forever.
	for (int i = 0; i < 10 && !IsOver; ++i)
	{
		EXPECT_LE(CountIn(), 3u);
		BeatAll();
		Pass(3);
	}
	EXPECT_TRUE(IsOver);
	EXPECT_EQ(Mission->State(), MissionState::CompleteWithSuccess);
	EXPECT_EQ(Beaten, 7u);
	EXPECT_EQ(Popup->Progress.Value(), 1);

	Running.Start(Mission->Remove());
	Pass(0.1f);
	EXPECT_FALSE(Popup->IsPopupEnabled.Value());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ArenaTest, PortalsOpenWhereThePlayerLooks)
{
	Get<ICameraManager>().SetTarget(Hero.Body().Transform());
	// A look to one side, with x at 0.4 or -0.4, has to leave the portal on the opposite side
	// closed while three others open.
	for (const auto& [look, closed] : {std::pair{0.4f, "West"}, std::pair{-0.4f, "East"}})
	{
		Prepare();
		Get<ICameraManager>().PlayerCamera()->SetLookDirection({look, 0, 1});
		Pass(0.5f);
		Mission->Play([] {});
		EXPECT_EQ(OpenPortals().size(), 3u);
		EXPECT_THAT(OpenPortals(), Not(Contains(closed)));
		// The next round prepares the same mission again, so this one has to be cleared and given
		// time first.
		Running.Start(Mission->Clear());
		Pass(4);
	}
}

TEST_F(ArenaTest, APortalThatVanishesHoldsNobodyUp)
{
	Play();
	// Long enough for the effects to appear and too short for enemies to come out.
	Pass(0.2f);
	EXPECT_EQ(CountEffects(), 3u);
	SceneObject& place = *Mission->Info()->MissionEnvironmentGameObject();
	place.SetActive(false);
	EXPECT_THAT(OpenPortals(), IsEmpty());
	EXPECT_EQ(CountEffects(), 0u) << "others may need them";
	// The portals were closed before anyone had come out, and the three enemies must still arrive
	// once the place is back.
	place.SetActive(true);
	Pass(1);
	EXPECT_EQ(CountIn(), 3u);

	// Loading the scene anew takes the place away in the middle of the fight. The mission has to
	// fail by itself, and removing it afterwards must still work.
	Scenes::Current().Load("Street");
	Pass(0.5f);
	EXPECT_EQ(Mission->State(), MissionState::CompleteWithFail);
	Running.Start(Mission->Remove());
	Pass(0.1f);
	EXPECT_EQ(CountIn(), 0u);
	EXPECT_THAT(Complaints(), IsEmpty());
}

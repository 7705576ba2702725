/*
 * Walks heroes in and out of the zones of interactable objects and listens to the signals that
 * follow. The fixture prepares a corner ten units ahead of the hero, registers it as a spawn point
 * and records comings and goings in Heard. Spawn puts a box there through the service, and GoTo
 * moves the hero and lets time pass so that the zone can notice. Other tests use the same corner
 * for hints, indicator bubbles and the entrance of an arena.
 */
#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Scenes.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/IInteractableObjectIndicatorsService.h"
#include "game/interactions/IInteractableObjectsService.h"
#include "game/interactions/InteractionSignals.h"
#include "game/interactions/objects/ArenaInteractableObject.h"
#include "game/interactions/objects/InteractableObject.h"
#include "game/interactions/objects/InteractionHintObject.h"
#include "game/interactions/objects/WorldSpaceIndicator.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/IndicatorType.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/NotificationSignals.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/contents/IContent.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// An arena that opens when a test says so.
struct Arenas final : IArenaConfiguration, IArenaMissionDatabase
{
	std::optional<ArenaId> IsNeedToArenaLoad() const override { return std::nullopt; }
	bool IsArenaAvailable(ArenaId) const override { return IsOpen; }
	SceneId GetArenaScene(ArenaId) const override { return {}; }
	bool HasPostBattleScreen(ArenaId) const override { return false; }
	// Members that throw are ones the entrance isn't expected to call; if it did, the test would
	// fail loudly.
	const List<int>& GetDisabledProgressPopupArenaLevels(ArenaId) const override { throw NotImplementedException(""); }
	Duration GetNextMissionCooldown(ArenaId) const override { return {}; }
	std::optional<ArenaId> IsArenaScene(SceneId) const override { return std::nullopt; }
	std::vector<ArenaId> GetAllArenaIds() const override { return {}; }
	const IArenaViewInfo& GetViewInfo(ArenaId) const override { throw NotImplementedException(""); }
	const List<Owned<IContent>>& GetRewards(ArenaId, int) const override { throw NotImplementedException(""); }
	SpriteAssetId GetResourceSpriteId(const IResource&) const override { return {}; }
	const List<ArenaMissionDatabaseEntity>& Get(const ArenaId&) const override { throw NotImplementedException(""); }
	IndicatorType GetIndicatorType(const ArenaId&) const override { return IndicatorType::Fight; }

	// Read anew at each question, so a test can open the arena while the entrance already exists.
	bool IsOpen = false;
};

struct StandAround final : IInteractionAction
{
	// The short wait makes a round of idling take time, and the token lets it end early.
	Flow<> Invoke(CancellationToken cancellation) override { co_await Delay(0.1f, cancellation); }

	DESCRIBED(StandAround)
};

struct InteractableObjectsTest : UnitWorld
{
	InteractableObjectsTest()
	{
		// The members below are already initialised when this body runs, so Hero and Config can be
		// used. The spawn point must be registered before Spawn asks for it.
		Place = &Scenes::Current().Create("Corner");
		Place->SetPosition(Hero.Body().Position() + Vector3::Forward * 10);
		Get<ISpawnPointsStorage>().Add(Config.SpawnPointId, *Place);
	}

	IInteractableObject& Spawn() { return Get<IInteractableObjectsService>().Spawn(Config, IndicatorType::Fight, false); }

	void GoTo(const Vector3& place)
	{
		Hero.Body().Transform().SetPosition(place);
		// The zone notices a move only as time passes; without this wait the signals would not
		// have come yet.
		Pass(0.2f);
	}

	IUnit& Hero = SpawnHero("Korvex", {0, 0, -10});
	// Taken from Hero, so it must stay declared after it.
	const Vector3 Away = Hero.Body().Position();
	SceneObject* Place = nullptr;
	const InteractableObjectConfig Config{GameObjectAssetId("TaxiCallBox"), SpawnPointId("Corner")};
	std::vector<std::string> Heard;
	// The handlers write to Heard. It is declared before the subscriptions and so outlives them.
	Subscription Entry = Get<SignalBus>().Subscribe<UnitEnterToInteractionZoneSignal>([this] { Heard.emplace_back("comes"); });
	Subscription Exit = Get<SignalBus>().Subscribe<UnitLeaveInteractionZoneSignal>([this] { Heard.emplace_back("goes"); });
};

} // namespace

DESCRIBE_DERIVED(StandAround, IInteractionAction)

TEST_F(InteractableObjectsTest, WhoHasComeAlsoGoes)
{
	SceneObject& box = dynamic_cast<Component&>(Spawn()).Object();
	GoTo(Place->Position());
	EXPECT_THAT(Heard, ElementsAre("comes"));
	// The layer is changed while he stands inside, so his coming was heard and his going must be
	// as well.
	SetLayer(Hero, LayerName::Skill);
	GoTo(Away);
	EXPECT_THAT(Heard, ElementsAre("comes", "goes")) << "also in the middle of a skill";
	// He is still on the skill layer, so this visit adds nothing.
	GoTo(Place->Position());
	GoTo(Away);
	EXPECT_EQ(Heard.size(), 2u) << "who only passes isn't noticed";
	GoTo(Place->Position());
	// He entered unnoticed and is noticed now, when he gets his layer back inside the zone.
	RestoreLayer(Hero);
	Pass(0.1f);
	EXPECT_THAT(Heard, ElementsAre("comes", "goes", "comes")) << "unless he ends there";
	GoTo(Away);
	// Cuts the list back to one visit, which keeps the counts below small.
	Heard = {"comes", "goes"};

	GoTo(Place->Position());
	// The first hero is still in the zone. The change of heroes alone must report him as gone,
	// without any move of his.
	IUnit& next = SpawnHero("Varu", {0, 0, -20});
	EXPECT_THAT(Heard, ElementsAre("comes", "goes", "comes", "goes")) << "the next hero begins elsewhere";

	// Only the new hero's coming makes the fifth entry; the old one's walk away is not heard
	// again.
	GoTo(Away);
	next.Body().Transform().SetPosition(Place->Position());
	Pass(0.2f);
	EXPECT_EQ(Heard.size(), 5u);
	next.Body().Transform().Destroy(); // before the scene goes
	Pass(0.1f);
	box.Destroy();
	Pass(0.1f);
	// His body and then the box vanish, but he is reported as gone just once.
	EXPECT_EQ(Heard.size(), 6u);
}

TEST_F(InteractableObjectsTest, OfEachConfigurationThereIsOneAtATime)
{
	auto& service = Get<IInteractableObjectsService>();
	Spawn();
	EXPECT_THROW(Spawn(), InvalidOperationException);
	service.Destroy(Config);
	// Destroying what is already gone does nothing.
	service.Destroy(Config);
	Pass(0.1f);
	IInteractableObject& second = Spawn();
	EXPECT_EQ(second.Name(), "TaxiCallBox");
	// The service isn't told of this, yet it must let the same configuration be spawned again.
	dynamic_cast<Component&>(second).Object().Destroy(); // with its scene
	Pass(0.1f);
	Spawn();
	// Another configuration than the one in use, so this is not the refusal of a duplicate seen
	// above.
	EXPECT_THROW(service.Spawn({GameObjectAssetId("Chest"), SpawnPointId("Corner")}, IndicatorType::Fight, false),
		ConfigurationException);
	EXPECT_THROW(service.Spawn({}, IndicatorType::Fight, false), ArgumentNullException);
}

TEST_F(InteractableObjectsTest, WhatIsGoneNoLongerWaitsForSomebody)
{
	SceneObject& mould = Scenes::Current().Create("Mould");
	// Kept inactive while it is put together; the copy is switched on only once it has its
	// services.
	mould.SetActive(false);
	mould.Add<InteractableObject>().IdleActions.Add(Make<StandAround>());
	SceneObject& gate = Scenes::Current().Instantiate(mould, {.Services = &Game.Engine.Services()});
	gate.SetActive(true);
	rooftop::Flows flows;
	const Task<> idle = flows.Start(gate.Find<InteractableObject>()->StartIdle());
	// One second is about ten rounds of StandAround, so a task still pending shows that the idling
	// repeats.
	Pass(1);
	EXPECT_TRUE(idle.IsPending());
	// Nobody cancels the flow by hand; the end of the object has to end it.
	gate.Destroy();
	Pass(1);
	EXPECT_FALSE(idle.IsPending());
}

TEST_F(InteractableObjectsTest, ABubbleIsSeenFromNearAndUsedAgain)
{
	IInteractableObject& box = Spawn();
	auto* bubble = box.IndicatorAnchor().FindInChildren<BubbleWorldSpaceIndicator>();
	ASSERT_TRUE(bubble);
	GoTo(Place->Position() + Vector3::Forward * 5);
	EXPECT_TRUE(bubble->IndicatorTransform->IsActiveInHierarchy());
	// Hides the bubble at once, with no time passing, although the hero is still near.
	box.SetInteractionState(false);
	EXPECT_FALSE(bubble->IndicatorTransform->IsActiveInHierarchy());
	box.SetInteractionState(true);
	GoTo(Place->Position() + Vector3::Forward * 25);
	EXPECT_FALSE(bubble->IndicatorTransform->IsActiveInHierarchy());

	Get<IInteractableObjectIndicatorsService>().DestroyAll();
	VisitScene(Game.Engine, "City");
	// The new scene needs a corner of its own under the same id before Spawn can work.
	Get<ISpawnPointsStorage>().Add(Config.SpawnPointId, Scenes::Current().Create("Corner"));
	// The same address as before: the bubble outlived the change of scene and is handed out again.
	EXPECT_EQ(Spawn().IndicatorAnchor().FindInChildren<BubbleWorldSpaceIndicator>(), bubble);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(InteractableObjectsTest, AHintIsGivenOnceInAWhile)
{
	int hints = 0;
	Subscription hint = Get<SignalBus>().Subscribe<ShowTextNotificationSignal>([&] { ++hints; });
	Place->Add<SphereCollider>().IsTrigger = true;
	Place->Add<InteractionHintObject>(&Game.Engine.Services());
	// A visit takes 0.4 seconds. The second begins about 3.4 seconds after the first and is too
	// early for another hint; the third, at about 6.8, gets one.
	auto visit = [&] {
		GoTo(Place->Position());
		GoTo(Away);
		return hints;
	};
	EXPECT_EQ(visit(), 1);
	Pass(3);
	EXPECT_EQ(visit(), 1);
	Pass(3);
	EXPECT_EQ(visit(), 2);
}

TEST_F(InteractableObjectsTest, AnArenaIsMarkedWhileItCanBeEntered)
{
	Arenas arenas;
	// Falls back on the world's services and replaces just the two that tell about arenas.
	Container services(Game.Engine.Services());
	services.BindInstance<IArenaConfiguration>(arenas);
	services.BindInstance<IArenaMissionDatabase>(arenas);
	std::vector<std::string> marks;
	Subscription shown = Get<SignalBus>().Subscribe<ShowMissionIndicatorSignal>([&] { marks.emplace_back("shown"); });
	Subscription hidden = Get<SignalBus>().Subscribe<HideMissionIndicatorSignal>([&] { marks.emplace_back("hidden"); });
	// Inactive until its spawn point and labels are set, so that it doesn't start without them.
	Place->SetActive(false);
	auto& entrance = Place->Add<ArenaInteractableObject>(&services);
	entrance.ArenaSpawnPointId = Config.SpawnPointId;
	entrance.InteractionAvailableLabel = LocalizationId("Open");
	entrance.InteractionUnavailableLabel = LocalizationId("Closed");
	Place->SetActive(true);
	Pass(0.1f);
	EXPECT_THAT(marks, IsEmpty());
	EXPECT_EQ(entrance.InteractionLabel(), LocalizationId("Closed"));
	Place->SetActive(false);
	// Whatever was announced while the arena was closed must not count below.
	marks.clear();

	arenas.IsOpen = true;
	// The label follows the arena at once, even while the entrance is inactive.
	EXPECT_EQ(entrance.InteractionLabel(), LocalizationId("Open"));
	Place->SetActive(true);
	Pass(0.1f);
	EXPECT_THAT(marks, ElementsAre("shown"));
	Place->SetActive(false);
	EXPECT_THAT(marks, ElementsAre("shown", "hidden"));
	// The entrance was given the local services, so it goes while they still exist.
	Place->Destroy();
	Pass(0.1f);
}

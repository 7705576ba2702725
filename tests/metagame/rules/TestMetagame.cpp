/*
 * Builds the host on which the rules run in tests. The constructor fixes the clock and the seed,
 * listens to the signals and binds the config, the storage and the services. Then StartNewGame or
 * ContinueGame fills the storage, and both end in MakeReady, which brings the state up to the
 * config before the services initialize. Signals and saves go into one list, so a test can check
 * their order across both.
 */
#include "tests/metagame/rules/TestMetagame.h"

#include "base/random/RandomSeedProvider.h"
#include "base/records/Json.h"
#include "base/time/WallClock.h"
#include "metagame/config/BindConfiguration.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/contents/IUniqueContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/BindRules.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/dailyrewards/DailyRewardCollectedSignal.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/game/GameRefresh.h"
#include "metagame/rules/game/IDeviceIdProvider.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "metagame/rules/game/SystemTimeProvider.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/metrics/GameMetricSignal.h"
#include "metagame/rules/metrics/IGameMetricConsumer.h"
#include "metagame/rules/missions/ArenaSignals.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/ICampaignMissionDataProvider.h"
#include "metagame/rules/player/TutorialForceUpdateSignal.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "tests/metagame/config/DefaultConfig.h"

namespace rooftop {

namespace {

// The id is constant, so every new game is created from the same request and two games can be
// compared as documents.
struct TestDevice final : IDeviceIdProvider
{
	std::string Get() const override { return "6f9619ff-8b86-d011-b42d-00c04fc964ff"; }
};

// The conditions of the default offers. What the game itself answers doesn't hold here.
struct TestConditions final : IConditionService
{
	TestConditions(const IContentService& contents, const ICampaignLevelProvider& campaign)
		: Contents(contents), Campaign(campaign) {}

	// Tries the known kinds one after another; a condition of another kind doesn't hold.
	bool Check(const IConditionConfig& condition) override
	{
		if (auto* owned = dynamic_cast<const HasUniqueContentObtainedConditionConfig*>(&condition))
			return Contents.HasUniqueContent(*owned->Content);
		if (auto* level = dynamic_cast<const CampaignLevelEqualsConditionConfig*>(&condition))
			return Campaign.CurrentLevel() == level->Level;
		auto* level = dynamic_cast<const CampaignLevelGreaterConditionConfig*>(&condition);
		// Strictly greater: with a required level of 3 it fails at level 3 and holds from 4 on.
		// The pointer is null for an unknown kind, which gives false.
		return level && Campaign.CurrentLevel() > level->RequiredCampaignLevel;
	}

	const IContentService& Contents;
	const ICampaignLevelProvider& Campaign;
};

struct Mission final : ICampaignMissionDataProvider
{
	bool IsBoss() const override { return false; }
	bool HasCompleteScreen() const override { return true; }
	MissionChainId ChainId() const override { return MissionChainId("FirstSteps"); }
	// The same for every level: 150 cash for a success and 15 for a failure. TracksTest counts on
	// the 150.
	Contents GetReward(bool isMissionSuccess) const override
	{
		return {std::make_shared<ResourceContent>(Make<Cash>(isMissionSuccess ? 150 : 15))};
	}
};

// Sends metrics over the signal bus instead of calling the consumers. The host's own subscription,
// made in its constructor, passes them on.
struct TestMetricWriter final : IGameMetricWriter
{
	explicit TestMetricWriter(SignalBus& signals) : Signals(signals) {}
	void WriteMetric(const IGameMetric& gameMetric) override { Signals.Fire(GameMetricSignal{gameMetric}); }

	SignalBus& Signals;
};

// What the rules need from the application besides the instances that the constructor of the host
// binds itself.
void BindHost(Container& services)
{
	services.Bind<SystemTimeProvider>().As<IDateTimeProvider>().Single();
	services.Bind<TestDevice>().As<IDeviceIdProvider>().Single();
	services.Bind<TestMetricWriter>().As<IGameMetricWriter>().Single();
	services.Bind<TestConditions>().As<IConditionService>().Single();
	services.Bind<Mission>().As<ICampaignMissionDataProvider>().Single();
}

// Declares the signals and keeps their names in the order in which they are fired.
template<class... Signal>
void Declare(SignalBus& bus, std::vector<std::string>& told, std::vector<Subscription>& subscriptions)
{
	(bus.DeclareOptional<Signal>(), ...);
	(subscriptions.push_back(bus.Subscribe<Signal>([&told] {
		std::string name = KeyOf<Signal>.Name();
		// Cuts the namespaces off: "rooftop::CharacterObtainedSignal" becomes
		// "CharacterObtainedSignal". A name without a colon stays whole, since npos + 1 is 0.
		told.push_back(name.substr(name.rfind(':') + 1));
	})), ...);
}

} // namespace

TestHost::TestHost()
{
	// Nine in the morning, so a wait of 15 hours ends exactly at midnight.
	WallClock::Current().SetUtcNow(DateTime(2026, 3, 2, 9, 0, 0, DateTimeKind::Universal));
	// Each host begins with the same seed, so chance repeats from run to run.
	RandomSeedProvider::SetGuid(Guid());

	Declare<ArenaEnteredSignal, ArenaExitedSignal, BattlePassCounterExperienceEarnedSignal,
		BattlePassExperienceChangedSignal, BattlePassLevelChangedSignal, BattlePassPremiumActivatedSignal,
		BattlePassRewardCollectedSignal,
		CashFlowAnalyticSignal, CharacterObtainedSignal, CharacterSkillObtainedSignal,
		CharacterSkinGoalChangedSignal, CharacterSkinObtainedSignal, CharacterSkinSelectedSignal,
		CharacterSkinUnlockedSignal, CharacterUnobtainedSignal, DailyRewardCollectedSignal,
		DistrictProgressionCounterExperienceEarnedSignal, DistrictProgressionExperienceChangedSignal,
		DistrictProgressionLevelChangedSignal, DistrictProgressionRewardCollectedSignal, GadgetEquippedSignal,
		GadgetObtainedSignal, GadgetSkillObtainedSignal, GadgetUnequippedSignal, TemporaryCharacterObtainedSignal,
		TutorialForceUpdateSignal>(Signals(), _told, _subscriptions);
	// Declared apart from the signals above, so metrics don't show up in Told().
	Signals().DeclareOptional<GameMetricSignal>();
	_subscriptions.push_back(Signals().Subscribe<GameMetricSignal>([this](const GameMetricSignal& signal) {
		// The consumers are looked up at each metric, because the rules are bound only further
		// down.
		for (IGameMetricConsumer& consumer : _services.ResolveAll<IGameMetricConsumer>())
			consumer.ConsumeMetric(signal.GameMetric);
	}));

	// These instances are fields of the host that are declared before the container, so they are
	// destroyed after it.
	_services.BindInstance<IGameConfigProvider>(_config);
	_services.BindInstance<IGameStateStorage>(_storage);
	_services.BindInstance<IPlayerHealth>(_player);
	_services.BindInstance<ISkillEnergySettings>(_player);
	_services.BindInstance<ISubscriberStatus>(Subscriber);
	BindConfiguration(_services);
	BindHost(_services);
	BindRules(_services);

	// The fields of TestMetagame ask for their services right after this constructor. Whoever
	// needs the state by then finds an empty game instead of the exception of Storage::Get.
	_storage.State = New;
}

void TestHost::StartNewGame()
{
	Get<IGameService>().CreateGame(
		{Text(Get<IDeviceIdProvider>().Get()), ApplicationStoreName::Google, Text("1.0.0")});
	MakeReady();
}

void TestHost::ContinueGame(std::string_view document)
{
	// Puts the state in directly: nothing is told as saved, and the EntityCache isn't emptied as
	// in Storage::Create. That is why the host mustn't have played before.
	_storage.State = ReadDocument<GameState>(document);
	MakeReady();
}

// The order matters: the refresh first fits the state to the config, then lent skills and heroes
// are dropped, and only then do the services initialize, so they don't start with anything lent.
void TestHost::MakeReady()
{
	Get<GameRefresh>().Run();
	Get<ICharacterSkillService>().RemoveAllTemporary();
	Get<ICharacterService>().RemoveAllTemporary();
	for (INeedInitialize& service : _services.ResolveAll<INeedInitialize>())
		service.Initialize();
}

// Only moves the clock; no service is called. A negative duration sets it back.
void TestHost::Wait(Duration duration)
{
	WallClock::Current().SetUtcNow(DateTime::UtcNow() + duration);
}

TestHost::ConfigProvider::ConfigProvider()
{
	ContentReader reader;
	Config = Make<GameConfig>();
	ReadDefaultConfig(*Config, reader);
	// Comes last, since the indexes are made from what was just read.
	Config->BuildIndexes();
}

GameState& TestHost::Storage::Get()
{
	if (!State)
		throw InvalidOperationException("The game state does not exists. You must create it first");
	return *State;
}

void TestHost::Storage::Create(Owned<GameState> gameState)
{
	// Entities of the former game mustn't outlive its state, which the next line replaces.
	Host.Get<EntityCache>() = {};
	State = std::move(gameState);
	// So a created game tells a "Save" as well.
	Save();
}

int TestMetagame::CashInHand() const { return Wallet.GetCash().Amount.Value(); }

} // namespace rooftop

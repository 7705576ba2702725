#include "tests/metagame/rules/TestMetagame.h"

#include "base/random/RandomSeedProvider.h"
#include "base/records/Json.h"
#include "base/time/WallClock.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/analytics/CashFlowAnalyticSender.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/cheats/CheatService.h"
#include "metagame/rules/dailyrewards/DailyRewardCollectedSignal.h"
#include "metagame/rules/districts/DistrictProvider.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/game/GameService.h"
#include "metagame/rules/game/IDeviceIdProvider.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "metagame/rules/game/SystemTimeProvider.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/metrics/GameMetricSignal.h"
#include "metagame/rules/metrics/IGameMetricConsumer.h"
#include "metagame/rules/missions/ArenaSignals.h"
#include "metagame/rules/missions/CampaignLevelProvider.h"
#include "metagame/rules/missions/CampaignProgressProvider.h"
#include "metagame/rules/missions/CampaignStatsProvider.h"
#include "metagame/rules/missions/SideMissionProgressProvider.h"
#include "metagame/rules/player/InternalStatsProvider.h"
#include "metagame/rules/player/LoginService.h"
#include "metagame/rules/player/PlayerTagsService.h"
#include "metagame/rules/player/TutorialForceUpdateSignal.h"
#include "metagame/rules/player/TutorialService.h"
#include "metagame/rules/progress/BattlePassCounterFactory.h"
#include "metagame/rules/progress/DistrictProgressionCounterFactory.h"
#include "metagame/rules/rewards/ContentModel.h"
#include "metagame/rules/rewards/ContentService.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/rules/wallet/InventoryService.h"
#include "metagame/rules/wallet/PriceModel.h"
#include "metagame/rules/wallet/PriceService.h"
#include "metagame/rules/wallet/ResourceModel.h"
#include "tests/metagame/config/DefaultConfig.h"
#include "tests/metagame/rules/TestServices.h"

namespace rooftop {

namespace {

struct TestDevice final : IDeviceIdProvider
{
	std::string Get() const override { return "6f9619ff-8b86-d011-b42d-00c04fc964ff"; }
};

struct TestMetricWriter final : IGameMetricWriter
{
	explicit TestMetricWriter(SignalBus& signals) : Signals(signals) {}
	void WriteMetric(const IGameMetric& gameMetric) override { Signals.Fire(GameMetricSignal{gameMetric}); }

	SignalBus& Signals;
};

void BindRules(Container& services)
{
	services.Bind<EntityCache>().Single();
	services.Bind<SystemTimeProvider>().As<IDateTimeProvider>().Single();
	services.Bind<TestDevice>().As<IDeviceIdProvider>().Single();
	services.Bind<TestMetricWriter>().As<IGameMetricWriter>().Single();

	services.Bind<CheatService>().As<ICheatService>().Single();
	services.Bind<ContentModel>().As<IContentModel>().Single();
	services.Bind<ContentService>().As<IContentService>().Single();
	services.Bind<GameService>().As<IGameService>().Single();

	services.Bind<CampaignLevelProvider>().As<ICampaignLevelProvider>().Single();
	services.Bind<CampaignProgressProvider>().As<ICampaignProgressProvider>().Single();
	services.Bind<CampaignStatsProvider>().As<ICampaignStatsProvider>().Single();
	services.Bind<SideMissionProgressProvider>().As<ISideMissionProgressProvider>().Single();
	services.Bind<DistrictProvider>().As<IDistrictProvider>().Single();
	services.Bind<BattlePassCounterFactory>().As<IBattlePassCounterFactory>().Single();
	services.Bind<DistrictProgressionCounterFactory>().As<IDistrictProgressionCounterFactory>().Single();

	services.Bind<InventoryService>().As<IInventoryService>().Single();
	services.Bind<PriceModel>().As<IPriceModel>().Single();
	services.Bind<PriceService>().As<IPriceService>().Single();
	services.Bind<ResourceModel>().As<IResourceModel>().Single();

	services.Bind<CashFlowAnalyticSender>().As<ICashFlowAnalyticSender>().Single();
	services.Bind<InternalStatsProvider>().As<IInternalStatsProvider>().Single();
	services.Bind<LoginService>().As<ILoginService>().Single();
	services.Bind<PlayerTagsService>().As<IPlayerTagsService>().Single();
	services.Bind<TutorialService>().As<ITutorialService>().Single();
}

// Declares the signals and keeps their names in the order in which they are fired.
template<class... Signal>
void Declare(SignalBus& bus, std::vector<std::string>& told, std::vector<Subscription>& subscriptions)
{
	(bus.DeclareOptional<Signal>(), ...);
	(subscriptions.push_back(bus.Subscribe<Signal>([&told] {
		std::string name = KeyOf<Signal>.Name();
		told.push_back(name.substr(name.rfind(':') + 1));
	})), ...);
}

} // namespace

TestHost::TestHost()
{
	WallClock::Current().SetUtcNow(DateTime(2026, 3, 2, 9, 0, 0, DateTimeKind::Universal));
	RandomSeedProvider::SetGuid(Guid());

	Declare<ArenaEnteredSignal, ArenaExitedSignal, BattlePassCounterExperienceEarnedSignal,
		BattlePassExperienceChangedSignal, BattlePassLevelChangedSignal, BattlePassRewardCollectedSignal,
		CashFlowAnalyticSignal, CharacterObtainedSignal, CharacterSkillObtainedSignal,
		CharacterSkinGoalChangedSignal, CharacterSkinObtainedSignal, CharacterSkinSelectedSignal,
		CharacterSkinUnlockedSignal, CharacterUnobtainedSignal, DailyRewardCollectedSignal,
		DistrictProgressionCounterExperienceEarnedSignal, DistrictProgressionExperienceChangedSignal,
		DistrictProgressionLevelChangedSignal, DistrictProgressionRewardCollectedSignal, GadgetEquippedSignal,
		GadgetObtainedSignal, GadgetSkillObtainedSignal, GadgetUnequippedSignal, TemporaryCharacterObtainedSignal,
		TutorialForceUpdateSignal>(Signals(), _told, _subscriptions);
	Signals().DeclareOptional<GameMetricSignal>();
	_subscriptions.push_back(Signals().Subscribe<GameMetricSignal>([this](const GameMetricSignal& signal) {
		for (IGameMetricConsumer& consumer : _services.ResolveAll<IGameMetricConsumer>())
			consumer.ConsumeMetric(signal.GameMetric);
	}));

	_services.BindInstance<IGameConfigProvider>(_config);
	_services.BindInstance<IGameStateStorage>(_storage);
	_services.BindInstance<IPlayerHealth>(_player);
	_services.BindInstance<ISkillEnergySettings>(_player);
	BindConfiguration(_services);
	BindHeroes(_services);
	BindRules(_services);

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
	_storage.State = ReadDocument<GameState>(document);
	MakeReady();
}

void TestHost::MakeReady()
{
	Get<ICharacterSkinService>().RefreshSkinUnlockers();

	Get<ICharacterSkillService>().RemoveAllTemporary();
	Get<ICharacterService>().RemoveAllTemporary();
	for (INeedInitialize& service : _services.ResolveAll<INeedInitialize>())
		service.Initialize();
}

void TestHost::Wait(Duration duration)
{
	WallClock::Current().SetUtcNow(DateTime::UtcNow() + duration);
}

TestHost::ConfigProvider::ConfigProvider()
{
	ContentReader reader;
	Config = Make<GameConfig>();
	ReadDefaultConfig(*Config, reader);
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
	State = std::move(gameState);
	Save();
}

} // namespace rooftop

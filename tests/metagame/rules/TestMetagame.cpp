#include "tests/metagame/rules/TestMetagame.h"

#include "base/random/RandomSeedProvider.h"
#include "base/time/WallClock.h"
#include "metagame/config/GameConfiguration.h"
#include "metagame/config/battlepass/BattlePassSequenceConfiguration.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfiguration.h"
#include "metagame/config/features/GameFeaturesConfiguration.h"
#include "metagame/config/gadgets/GadgetConfiguration.h"
#include "metagame/config/heroes/CharacterConfiguration.h"
#include "metagame/config/heroes/CharacterUnlockConfiguration.h"
#include "metagame/config/heroes/HeroSquadConfiguration.h"
#include "metagame/config/missions/ArenaConfiguration.h"
#include "metagame/config/missions/EventMissionConfiguration.h"
#include "metagame/config/missions/PortalMissionConfiguration.h"
#include "metagame/config/progress/DistrictProgressionConfigProvider.h"
#include "metagame/config/progress/DistrictProgressionConfiguration.h"
#include "metagame/config/promotions/CommunityLinkConfiguration.h"
#include "metagame/config/promotions/PremiumSubscriptionConfiguration.h"
#include "metagame/config/promotions/PromoCharactersConfiguration.h"
#include "metagame/config/promotions/PromoNoAdsConfiguration.h"
#include "metagame/config/promotions/PromoPremiumOfferConfiguration.h"
#include "metagame/config/quality/QualitySettingsConfiguration.h"
#include "metagame/config/rewards/ContentPackConfiguration.h"
#include "metagame/config/settings/ForceUpdateConfiguration.h"
#include "metagame/config/settings/GameSettingsConfiguration.h"
#include "metagame/config/shop/OfferConfiguration.h"
#include "metagame/config/shop/ShopProductConfiguration.h"
#include "metagame/config/skills/CharacterSkillConfiguration.h"
#include "metagame/config/skills/GadgetSkillConfiguration.h"
#include "metagame/config/skins/CharacterSkinConfiguration.h"
#include "metagame/config/world/DistrictConfiguration.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/analytics/CashFlowAnalyticSender.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/dailyrewards/DailyRewardCollectedSignal.h"
#include "metagame/rules/cheats/CheatService.h"
#include "metagame/rules/districts/DistrictProvider.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/gadgets/GadgetFactory.h"
#include "metagame/rules/gadgets/GadgetProvider.h"
#include "metagame/rules/gadgets/GadgetService.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/game/GameService.h"
#include "metagame/rules/game/IDeviceIdProvider.h"
#include "metagame/rules/game/SystemTimeProvider.h"
#include "metagame/rules/heroes/CharacterFactory.h"
#include "metagame/rules/heroes/CharacterProvider.h"
#include "metagame/rules/heroes/CharacterService.h"
#include "metagame/rules/heroes/CharacterSetFactory.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/CharacterUnlockPartsApplier.h"
#include "metagame/rules/heroes/CharacterUnlockProvider.h"
#include "metagame/rules/heroes/HeroSquadService.h"
#include "metagame/rules/heroes/IPlayerHealth.h"
#include "metagame/rules/heroes/ISkillEnergySettings.h"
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
#include "metagame/rules/skills/CharacterPrioritizedSkillsModel.h"
#include "metagame/rules/skills/CharacterSkillService.h"
#include "metagame/rules/skills/CharacterSkillTreeModel.h"
#include "metagame/rules/skills/GadgetSkillService.h"
#include "metagame/rules/skills/GadgetSkillTreeModel.h"
#include "metagame/rules/skills/SkillFactory.h"
#include "metagame/rules/skills/SkillProvider.h"
#include "metagame/rules/skills/SkillSetProvider.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/CharacterSkinGoalFactory.h"
#include "metagame/rules/skins/CharacterSkinService.h"
#include "metagame/rules/skins/CharacterSkinSetProvider.h"
#include "metagame/rules/skins/CharacterSkinUnlockerMetricConsumer.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSetProvider.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/rules/wallet/InventoryService.h"
#include "metagame/rules/wallet/PriceModel.h"
#include "metagame/rules/wallet/PriceService.h"
#include "metagame/rules/wallet/ResourceModel.h"
#include "tests/metagame/config/DefaultConfig.h"

namespace rooftop {

namespace {

struct TestDevice final : IDeviceIdProvider
{
	std::string Get() const override { return "6f9619ff-8b86-d011-b42d-00c04fc964ff"; }
};

// The unit that the player controls.
struct TestPlayer final : IPlayerHealth, ISkillEnergySettings
{
	void Restore() override { ++RestoredCount; }
	int RequiredAmountForUse() const override { return 100; }

	int RestoredCount = 0;
};

struct TestMetricWriter final : IGameMetricWriter
{
	explicit TestMetricWriter(SignalBus& signals) : Signals(signals) {}
	void WriteMetric(const IGameMetric& gameMetric) override { Signals.Fire(GameMetricSignal{gameMetric}); }

	SignalBus& Signals;
};

void BindConfiguration(Container& services)
{
	services.Bind<ArenaConfiguration>().As<IArenaConfiguration>().Single();
	services.Bind<BattlePassSequenceConfiguration>().As<IBattlePassSequenceConfiguration>().Single();
	services.Bind<CharacterConfiguration>().As<ICharacterConfiguration>().Single();
	services.Bind<CharacterSkillConfiguration>().As<ICharacterSkillConfiguration>().Single();
	services.Bind<CharacterSkinConfiguration>().As<ICharacterSkinConfiguration>().Single();
	services.Bind<CharacterUnlockConfiguration>().As<ICharacterUnlockConfiguration>().Single();
	services.Bind<CommunityLinkConfiguration>().As<ICommunityLinkConfiguration>().Single();
	services.Bind<ContentPackConfiguration>().As<IContentPackConfiguration>().Single();
	services.Bind<DailyRewardSequenceConfiguration>().As<IDailyRewardSequenceConfiguration>().Single();
	services.Bind<DistrictConfiguration>().As<IDistrictConfiguration>().Single();
	services.Bind<DistrictProgressionConfigProvider>().As<IDistrictProgressionConfigProvider>().Single();
	services.Bind<DistrictProgressionConfiguration>().As<IDistrictProgressionConfiguration>().Single();
	services.Bind<EventMissionConfiguration>().As<IEventMissionConfiguration>().Single();
	services.Bind<ForceUpdateConfiguration>().As<IForceUpdateConfiguration>().Single();
	services.Bind<GadgetConfiguration>().As<IGadgetConfiguration>().Single();
	services.Bind<GadgetSkillConfiguration>().As<IGadgetSkillConfiguration>().Single();
	services.Bind<GameConfiguration>().As<IGameConfiguration>().Single();
	services.Bind<GameFeaturesConfiguration>().As<IGameFeaturesConfiguration>().Single();
	services.Bind<GameSettingsConfiguration>().As<IGameSettingsConfiguration>().Single();
	services.Bind<HeroSquadConfiguration>().As<IHeroSquadConfiguration>().Single();
	services.Bind<OfferConfiguration>().As<IOfferConfiguration>().Single();
	services.Bind<PortalMissionConfiguration>().As<IPortalMissionConfiguration>().Single();
	services.Bind<PremiumSubscriptionConfiguration>().As<IPremiumSubscriptionConfiguration>().Single();
	services.Bind<PromoCharactersConfiguration>().As<IPromoCharactersConfiguration>().Single();
	services.Bind<PromoNoAdsConfiguration>().As<IPromoNoAdsConfiguration>().Single();
	services.Bind<PromoPremiumOfferConfiguration>().As<IPromoPremiumOfferConfiguration>().Single();
	services.Bind<QualitySettingsConfiguration>().As<IQualitySettingsConfiguration>().Single();
	services.Bind<ShopProductConfiguration>().As<IShopProductConfiguration>().Single();
}

void BindHeroes(Container& services)
{
	services.Bind<CharacterFactory>().As<ICharacterFactory>().Single();
	services.Bind<CharacterPrioritizedSkillsModel>().As<ICharacterPrioritizedSkillsModel>().Single();
	services.Bind<CharacterProvider>().As<ICharacterProvider>().Single();
	services.Bind<CharacterService>().As<ICharacterService>().Single();
	services.Bind<CharacterSetFactory>().As<ICharacterSetFactory>().Single();
	services.Bind<CharacterSkillService>().As<ICharacterSkillService>().Single();
	services.Bind<CharacterSkillTreeModel>().As<ICharacterSkillTreeModel>().Single();
	services.Bind<CharacterUnlockPartsApplier>().As<ICharacterUnlockPartsApplier>().Single();
	services.Bind<CharacterUnlockProvider>().As<ICharacterUnlockProvider>().Single();
	services.Bind<HeroSquadService>().As<IHeroesSquadService, INeedInitialize>().Single();
	services.Bind<TestPlayer>().As<IPlayerHealth, ISkillEnergySettings>().Single();

	services.Bind<CharacterSkinGoalFactory>().As<ICharacterSkinGoalFactory>().Single();
	services.Bind<CharacterSkinService>().As<ICharacterSkinService>().Single();
	services.Bind<CharacterSkinSetProvider>().As<ICharacterSkinSetProvider>().Single();
	services.Bind<CharacterSkinUnlockerSetProvider>().As<ICharacterSkinUnlockerSetProvider>().Single();
	services.Bind<CharacterSkinUnlockerMetricConsumer>().As<IGameMetricConsumer>().Single();
}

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

	services.Bind<GadgetFactory>().As<IGadgetFactory>().Single();
	services.Bind<GadgetProvider>().As<IGadgetProvider>().Single();
	services.Bind<GadgetService>().As<IGadgetService>().Single();
	services.Bind<GadgetSkillService>().As<IGadgetSkillService>().Single();
	services.Bind<GadgetSkillTreeModel>().As<IGadgetSkillTreeModel>().Single();
	services.Bind<SkillFactory>().As<ISkillFactory>().Single();
	services.Bind<SkillProvider>().As<ISkillProvider>().Single();
	services.Bind<SkillSetProvider>().As<ISkillSetProvider>().Single();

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
	BindConfiguration(_services);
	BindHeroes(_services);
	BindRules(_services);

	_storage.State = New;
}

void TestHost::StartNewGame()
{
	Get<IGameService>().CreateGame(
		{Text(Get<IDeviceIdProvider>().Get()), ApplicationStoreName::Google, Text("1.0.0")});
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

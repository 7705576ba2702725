#pragma once

#include "base/Context.h"
#include "base/container/Container.h"
#include "base/time/DateTime.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/districts/IDistrictProvider.h"
#include "metagame/rules/gadgets/IGadgetService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/heroes/IPlayerHealth.h"
#include "metagame/rules/heroes/ISkillEnergySettings.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "metagame/rules/missions/ICampaignStatsProvider.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "metagame/rules/player/ILoginService.h"
#include "metagame/rules/player/IPlayerTagsService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/rules/promotions/ISubscriberStatus.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/ISkillSetProvider.h"
#include "metagame/rules/skins/ICharacterSkinService.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/rules/wallet/IPriceService.h"
#include "metagame/state/GameState.h"

namespace rooftop {

// Whom tests speak of most.
inline const CharacterId korvex = CharacterId::Korvex, varu = CharacterId::Varu, vuvaVor = CharacterId::VuvaVor;
inline const CharacterSkinId night("KorvexNight");

// What the application does for the rules when the game runs for real: it keeps the game, tells the time,
// hands metrics to their consumers and composes the services.
class TestHost
{
public:
	GameConfig& Config() { return _config.Get(); } // the default content; a test may change its own
	GameState& State() { return _storage.Get(); }

	// Until the game starts it is empty. Either way everything is made ready as the application does it.
	void StartNewGame();
	void ContinueGame(std::string_view document); // on a host that hasn't played yet

	// The clock stands still, on a Monday morning.
	void Wait(Duration duration);

	// The signals that were fired and the saves since this was last asked, in order:
	// "CharacterObtainedSignal", "Save".
	std::vector<std::string> Told() { return std::exchange(_told, {}); }

	SignalBus& Signals() { return _services.Signals(); }

	// The same one at each call.
	template<class Service>
	Service& Get()
	{
		std::shared_ptr<void>& service = _asked[&KeyOf<Service>];
		if (!service)
			service = _services.ResolveOwned<Service>();
		return *static_cast<Service*>(service.get());
	}

	struct Subscriber final : ISubscriberStatus
	{
		bool IsSubscribed() const override { return IsPaying; }

		bool IsPaying = false;
	} Subscriber;

protected:
	TestHost();

	Container& Services() { return _services; }

private:
	struct ConfigProvider final : IGameConfigProvider
	{
		ConfigProvider();

		GameConfig& Get() override { return *Config; }

		Owned<GameConfig> Config;
	};

	struct Storage final : IGameStateStorage
	{
		explicit Storage(TestHost& host) : Host(host) {}

		bool IsStateExists() const override { return bool(State); }
		GameState& Get() override;
		void Create(Owned<GameState> gameState) override;
		void Save() override { Host._told.push_back("Save"); }

		Owned<GameState> State;
		TestHost& Host;
	};

	// The unit that the player controls.
	struct Player final : IPlayerHealth, ISkillEnergySettings
	{
		explicit Player(std::vector<std::string>& told) : Told(told) {}

		void Restore() override { Told.push_back("PlayerRestored"); }
		int RequiredAmountForUse() const override { return 100; }

		std::vector<std::string>& Told;
	};

	void MakeReady();

	Context _context; // with a clock and chance of its own
	std::vector<std::string> _told;
	ConfigProvider _config;
	Storage _storage{*this};
	Player _player{_told};
	Container _services;
	std::unordered_map<const TypeKey*, std::shared_ptr<void>> _asked;
	std::vector<Subscription> _subscriptions;
};

// A game to try the rules on:
//
//     TestMetagame game;
//     game.Wallet.AddCash(Cash(100));
//     EXPECT_THAT(game.Told(), ElementsAre("Save"));
struct TestMetagame : TestHost
{
	IInventoryService& Wallet = Get<IInventoryService>();
	IPriceService& Prices = Get<IPriceService>();
	int CashInHand() const;

	// Gives the player a content and answers what arrived.
	template<class Content>
	std::shared_ptr<const IContent> Give(Content content)
	{
		return Rewards.TryApplyContent(std::make_shared<Content>(std::move(content)));
	}

	IContentService& Rewards = Get<IContentService>();
	ICheatService& Cheats = Get<ICheatService>();

	ICharacterProvider& Roster = Get<ICharacterProvider>();
	ICharacterService& Heroes = Get<ICharacterService>();
	IHeroesSquadService& Squad = Get<IHeroesSquadService>();
	IGadgetService& Gadgets = Get<IGadgetService>();

	ISkillProvider& Skills = Get<ISkillProvider>();
	ISkillSetProvider& OwnedSkills = Get<ISkillSetProvider>();
	ICharacterSkillService& SkillShop = Get<ICharacterSkillService>();
	ICharacterSkinSetProvider& Skins = Get<ICharacterSkinSetProvider>();
	ICharacterSkinService& SkinShop = Get<ICharacterSkinService>();

	ICampaignProgressProvider& Campaign = Get<ICampaignProgressProvider>();
	ICampaignLevelProvider& Levels = Get<ICampaignLevelProvider>();
	ICampaignStatsProvider& Session = Get<ICampaignStatsProvider>();
	ISideMissionProgressProvider& SideMissions = Get<ISideMissionProgressProvider>();
	IDistrictProvider& Districts = Get<IDistrictProvider>();

	IInternalStatsProvider& Stats = Get<IInternalStatsProvider>();
	ILoginService& Logins = Get<ILoginService>();
	IPlayerTagsService& Tags = Get<IPlayerTagsService>();
	ITutorialService& Tutorials = Get<ITutorialService>();

	IGameMetricWriter& Metrics = Get<IGameMetricWriter>();
	ICashFlowAnalyticSender& CashFlow = Get<ICashFlowAnalyticSender>();
};

// `PriceOf(Cash(100), HeroToken(2))`
template<class... Resources>
ResourcePrice PriceOf(const Resources&... resources)
{
	List<Owned<IResource>> list = Empty;
	(list.Add(Make<Resources>(resources)), ...);
	return ResourcePrice(std::move(list));
}

// The signals of one kind since it was made: `Heard<CashFlowAnalyticSignal> flows(game);`.
template<class Signal>
struct Heard : std::vector<Signal>
{
	explicit Heard(TestHost& game)
		: _subscription(game.Signals().Subscribe<Signal>([this](const Signal& signal) { this->push_back(signal); }))
	{
	}

private:
	Subscription _subscription;
};

} // namespace rooftop

#include "app/windows/rewards/CashFlight.h"
#include "engine/frame/FrameLoop.h"
#include "game/interactions/IContentClaimController.h"
#include "game/interactions/IInventoryDecorator.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/app/GameRuns.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/ResourcesPopupViewModel.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/rewards/CharacterObtainedScreenViewModel.h"
#include "ui/rewards/ClaimCashScreenViewModel.h"
#include "ui/rewards/UnlockFeatureScreenViewModel.h"
#include "ui/rewards/UnlockSkillScreenViewModel.h"

// What the player has got is shown in its windows, and cash flies to its counter.

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct RewardsTest : GameRuns
{
	RewardsTest()
	{
		EXPECT_TRUE(Game.Login());
		Game.Engine.Frames(120); // the first mission is there
		Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	}

	template<class Model>
	std::shared_ptr<Model> Window() { return Game.Get<IWindowModelsFactory>()->template Build<Model>(true); }

	// Notes when it is wanted, under this name.
	template<class Model>
	void Watch(const std::string& name)
	{
		_watches.push_back(Window<Model>()->TryShow.Subscribe([this, name] { Shown.push_back(name); }));
	}

	static std::shared_ptr<const IContent> CashOf(int amount)
	{
		return std::make_shared<ResourceContent>(Cash(amount).Clone());
	}

	GameRun Game{Folder};
	std::vector<std::string> Shown;
	Flows Waiting;

private:
	std::vector<Subscription> _watches;
};

} // namespace

TEST_F(RewardsTest, AreShownOneAfterAnother)
{
	auto& claims = *Game.Get<IContentClaimController>();
	auto cash = Window<ClaimCashScreenViewModel>();
	Watch<ClaimCashScreenViewModel>("cash");
	Watch<UnlockSkillScreenViewModel>("skill");
	Watch<CharacterObtainedScreenViewModel>("hero");

	claims.EnqueueContent({CashOf(500), nullptr, std::make_shared<GadgetContent>(GadgetId("WebShot")),
		std::make_shared<CharacterContent>(CharacterId::Varu, 1)});
	const Task<> first = Waiting.Start(claims.ClaimEnqueuedContent());
	claims.EnqueueContent({CashOf(70), std::make_shared<SkillContent>(SkillId("KorvexWebStrike"), 1)},
		{&RecordOf<SkillContent>::Info});
	const Task<> second = Waiting.Start(claims.ClaimEnqueuedContent());
	Game.Engine.Frames(5);
	EXPECT_THAT(Shown, ElementsAre("cash"));
	EXPECT_EQ(cash->CashAmount.Value(), 500);

	cash->Close.Execute();
	Game.Engine.Frames(10);
	EXPECT_FALSE(first.IsPending());
	EXPECT_THAT(Shown, ElementsAre("cash", "hero", "cash"));
	EXPECT_EQ(cash->CashAmount.Value(), 70);
	EXPECT_TRUE(second.IsPending());
	cash->Close.Execute();
	Game.Engine.Frames(5);
	EXPECT_FALSE(second.IsPending());
}

TEST_F(RewardsTest, CashFliesToTheCounter)
{
	auto& flight = *Game.Get<CashFlight>();
	const Property<int>& counted = Game.Get<IInventoryDecorator>()->Cash();
	const int before = counted.Value();
	Game.Get<IInventoryService>()->AddCash(Cash(300));
	EXPECT_EQ(counted.Value(), before) << "it hasn't arrived";
	flight.Fly(300);
	Game.Engine.Frames(60 * 5);
	EXPECT_EQ(counted.Value(), before + 300);

	auto counter = Window<ResourcesPopupViewModel>();
	int hidden = 0;
	Subscription hide = counter->Hide.Subscribe([&] { ++hidden; });
	Game.Get<IInventoryService>()->AddCash(Cash(50));
	flight.FlyWithCounter(50, false);
	EXPECT_EQ(counter->ResourceAmount.Value(), before + 300);
	EXPECT_FALSE(counter->IsAddVisible.Value());
	Game.Engine.Frames(60 * 5);
	EXPECT_EQ(counter->ResourceAmount.Value(), before + 350);
	EXPECT_EQ(hidden, 1);
}

TEST_F(RewardsTest, NewThingsLeadToTheirHero)
{
	auto& navigator = *Game.Get<IUINavigator>();
	auto heroes = Window<SkillsScreenViewModel>();
	std::vector<TabType> tabs;
	Subscription tab = heroes->SelectTab.Subscribe([&](TabType type) { tabs.push_back(type); });
	auto isPaused = [&] {
		Game.Engine.Frames(1);
		return FrameLoop::Current().Time().TimeScale() == 0;
	};

	auto& claims = *Game.Get<IContentClaimController>();
	claims.EnqueueContent({std::make_shared<SkillContent>(SkillId("VaruSlam"), 1)});
	const Task<> claim = Waiting.Start(claims.ClaimEnqueuedContent());
	auto skill = Window<UnlockSkillScreenViewModel>();
	EXPECT_TRUE(isPaused());
	EXPECT_EQ(skill->SkillId.Value(), SkillId("VaruSlam"));
	EXPECT_TRUE(skill->SkillClip.Value());
	skill->Close.Execute();
	ASSERT_THAT(tabs, testing::Not(testing::IsEmpty()));
	EXPECT_EQ(tabs.back(), TabType::Skills);
	EXPECT_EQ(Game.Get<IViewCharacterSelectionProvider>()->SelectedCharacterId(), CharacterId::Varu);
	Game.Engine.Frames(5);
	navigator.Show<BattleScreenViewModel>();
	Game.Engine.Frames(5);
	EXPECT_FALSE(claim.IsPending());
	EXPECT_FALSE(isPaused());

	auto feature = navigator.Show<UnlockFeatureScreenViewModel>();
	Game.Engine.Frames(90);
	feature->Close.Execute();
	EXPECT_TRUE(isPaused()) << "he hasn't read it";
	Game.Engine.Frames(60);
	feature->Close.Execute();
	EXPECT_FALSE(isPaused());
}

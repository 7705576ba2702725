/*
 * Checks windows and widgets with the templates of the game: that they show what their view models
 * hold, and that taps come back as commands. The fixture starts the game once per test. Popups are
 * then made by Make, while widgets come from the view factory and are put below the Popups object.
 * The tests change properties of a view model and read the parts of the view, or tap the view and
 * note which commands are heard.
 */
#include "base/Log.h"
#include "base/container/Container.h"
#include "engine/animation/AnimationClip.h"
#include "engine/animation/ClipListener.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Rectangle.h"
#include "engine/phone/DeviceStandIn.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/ForceUpdateView.h"
#include "ui/popups/LoadingPopupViewModel.h"
#include "ui/popups/NewFeatureUpdatePopupView.h"
#include "ui/views/IComponentViewFactory.h"
#include "ui/widgets/ContentItemView.h"
#include "ui/widgets/OpenHyperlink.h"
#include "ui/widgets/ProcessingButtonView.h"
#include "ui/widgets/ResourceView.h"

// The windows of the game as players see them, with the templates in content/windows.

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

struct GameWindowsTest : PopupFixture
{
	GameWindowsTest()
	{
		Run.Start();
		Run.Frames(1);
	}

	static SceneObject& Popups() { return *Scenes::Current().FindObject("Canvas")->FindChild("Popups"); }

	// What a player sees.
	static std::string Seen() { return Scenes::Current().Find<Canvas>()->Print(); }

	template<class View>
	View& MakeWidget(const std::shared_ptr<typename View::Model>& viewModel)
	{
		// Widgets hang below an object of the canvas, so taps can reach them just like those in a
		// real window.
		return Services.Resolve<IComponentViewFactory>().Get<View>(viewModel, Popups());
	}

	// Members are set before the body of the constructor runs, so lines that the start of the game
	// logs are kept too.
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	Container& Services = Run.Services();
};

} // namespace

TEST_F(GameWindowsTest, TheBattleScreenOpensWithItsPopups)
{
	auto& navigator = Services.Resolve<IUINavigator>();
	navigator.Show<LoadingPopupViewModel>(true);
	navigator.Show<BattleScreenViewModel>()->Show.Execute();
	EXPECT_EQ(Popups().ChildCount(), 24);
	EXPECT_THAT(Seen(), HasSubstr("BattleScreen(Clone)"));
	Run.Frames(2);
	// Covers the whole run since the fixture began, so a complaint during the start fails this
	// test as well.
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(GameWindowsTest, AnUpdateMayBeSkippedOnlyWhereTheGameOffersIt)
{
	auto popup = Make<ForceUpdateViewModel>();
	std::vector<std::string> clicks;
	Subscription update = popup->UpdateClick.Subscribe([&] { clicks.push_back("update"); });
	// The listener answers the wish to close by hiding the popup. The check further down, that the
	// text about the new version is gone, rests on this.
	Subscription close = popup->Close.Subscribe([&] {
		clicks.push_back("close");
		popup->Hide.Execute();
	});
	auto& view = Find<ForceUpdateView>();

	popup->TryShow.Execute();
	EXPECT_THAT(Seen(), HasSubstr("\"There is a new version of the game. Update it to play on!\""));
	EXPECT_THAT(Seen(), Not(HasSubstr("Close")));
	EXPECT_THAT(FindFaultsOfLook(view.Object()), IsEmpty());
	// Close isn't offered yet. The tap on it must leave no trace, so "update" stands alone in the
	// list.
	Tap(*view.Close);
	Tap(*view.UpdateButton);
	// The exchange empties the list as it is checked, so the next check sees new clicks only.
	EXPECT_THAT(std::exchange(clicks, {}), ElementsAre("update"));

	popup->HasCloseButton.Set(true);
	EXPECT_THAT(Seen(), HasSubstr("Close"));
	Tap(*view.Close);
	EXPECT_THAT(std::exchange(clicks, {}), ElementsAre("close"));
	EXPECT_THAT(Seen(), Not(HasSubstr("new version")));

	view.Unbind();
	// Shows the object by hand, past its view model. The popup was hidden by the close above, and
	// taps on a hidden popup would prove nothing about Unbind.
	view.Object().SetActive(true);
	Tap(*view.Close);
	Tap(*view.UpdateButton);
	EXPECT_THAT(clicks, IsEmpty());
}

TEST_F(GameWindowsTest, ANewFeatureCanBeLookedAtOrLeft)
{
	auto popup = Make<NewFeatureUpdatePopupViewModel>();
	std::vector<std::string> clicks;
	Subscription back = popup->Back.Subscribe([&] { clicks.push_back("back"); });
	Subscription look = popup->LookAtFeatureClick.Subscribe([&] { clicks.push_back("look"); });
	popup->TryShow.Execute();
	auto& view = Find<NewFeatureUpdatePopupView>();
	Tap(*view.LookAtFeatureButton);
	// The popup is still there after the first tap: looking at the feature doesn't close it by
	// itself.
	Tap(*view.CloseButton);
	EXPECT_THAT(clicks, ElementsAre("look", "back"));
}

TEST_F(GameWindowsTest, ARewardShowsItsRarityAndAmount)
{
	auto item = std::make_shared<ContentItemViewModel>();
	// These values are set before there is a view, so binding has to bring over what is already in
	// the view model. The amount is left alone and shows as "0".
	item->ItemRarity.Set(Rarity::Epic);
	item->IconSprite.Set(SpriteAssetId("Icon_Cash"));
	item->ShowAmountLabel.Set(true);
	auto& view = MakeWidget<ContentItemView>(item);
	// The view writes its own object into the view model, through which others can find where the
	// widget stands.
	EXPECT_EQ(item->ViewTransform.Value(), Ref<SceneObject>(view.Object()));
	EXPECT_EQ(view.RarityFrontBackground->Sprite, SpriteAssetId("Rarity_EpicFront"));
	EXPECT_EQ(view.RarityBackBackground->Sprite, SpriteAssetId("Rarity_EpicBack"));
	EXPECT_EQ(view.Icon->Sprite, SpriteAssetId("Icon_Cash"));
	EXPECT_EQ(view.AmountLabel->Text, "0");

	item->ShowAmountLabel.Set(false);
	// The label is hidden by now but still follows the amount, so it is right as soon as it shows
	// again.
	item->Amount.Set(1250);
	EXPECT_FALSE(view.AmountLabel->Object().IsActive());
	EXPECT_EQ(view.AmountLabel->Text, "1250");

	view.FrontSprites.Add({Rarity::Epic, SpriteAssetId("Second")});
	// The rarity is Epic already, and setting an equal value tells nobody. SetAndTell makes the
	// view look through its list again, now with two entries for Epic.
	item->ItemRarity.SetAndTell(Rarity::Epic);
	EXPECT_EQ(view.RarityFrontBackground->Sprite, SpriteAssetId("Rarity_EpicFront")) << "the first one counts";
	// No sprite is listed for None. The view must clear the old one instead of keeping the Epic
	// look.
	item->ItemRarity.Set(Rarity::None);
	EXPECT_TRUE(view.RarityFrontBackground->Sprite.IsMissing());
	EXPECT_TRUE(view.RarityBackBackground->Sprite.IsMissing());

	// Acts as an event in an animation clip, which names a method and brings its argument as text.
	ClipListener::Tell(view.Object(), {.Method = "Reveal", .Argument = "false"});
	EXPECT_FALSE(view.RewardFront->IsActive());
	EXPECT_TRUE(view.RewardBack->IsActive());
	ClipListener::Tell(view.Object(), {.Method = "Reveal", .Argument = "true"});
	EXPECT_TRUE(view.RewardFront->IsActive());
	EXPECT_FALSE(view.RewardBack->IsActive());
}

TEST_F(GameWindowsTest, AResourceIsCountedWithAPlus)
{
	auto cash = std::make_shared<ResourceViewModel>();
	auto& view = MakeWidget<ResourceView>(cash);
	// The sign stands in front of zero as well.
	EXPECT_EQ(view.AmountLabel->Text, "+0");
	cash->Amount.Set(5);
	cash->IconSprite.Set(SpriteAssetId("Icon_Cash"));
	EXPECT_EQ(view.AmountLabel->Text, "+5");
	EXPECT_EQ(view.Icon->Sprite, SpriteAssetId("Icon_Cash"));
	EXPECT_EQ(cash->ViewTransform.Value(), Ref<SceneObject>(view.Object()));
}

TEST_F(GameWindowsTest, ABusyButtonCanStillBeClicked)
{
	auto ad = std::make_shared<ProcessingButtonViewModel>();
	int clicks = 0;
	Subscription click = ad->Click.Subscribe([&] { ++clicks; });
	auto& view = MakeWidget<ProcessingButtonView>(ad);
	// Both halves must agree: the sign of work is shown and the usual content is hidden.
	auto isBusy = [&] { return view.ProcessingRoot->IsActive() && !view.ButtonContentRoot->IsActive(); };
	EXPECT_FALSE(isBusy());
	ad->IsProcessing.Set(true);
	EXPECT_TRUE(isBusy());
	// The look is all that changes while the button is busy. Whoever handles Click has to expect
	// clicks during the work.
	Tap(view);
	EXPECT_EQ(clicks, 1);

	// Hiding and showing brings back the idle look although the view model still says that it is
	// processing. A new Bind reads the property again, as seen further down.
	view.Object().SetActive(false);
	view.Object().SetActive(true);
	EXPECT_FALSE(isBusy());
	EXPECT_TRUE(ad->IsProcessing.Value());

	view.Unbind();
	// A view without a button must still bind and show its state. The tap then leads nowhere, so
	// the count stays at 1.
	view.Button = nullptr;
	view.Bind(ad);
	EXPECT_TRUE(isBusy());
	Tap(view);
	EXPECT_EQ(clicks, 1);
}

TEST_F(GameWindowsTest, LinksInATextOpen)
{
	SceneObject& object = Scenes::Current().Create("Privacy", &Popups());
	object.Add<Rectangle>().SetSizeDelta({400, 40});
	Label& text = object.Add<Label>();
	text.FontSize = 40;
	text.Text = R"(Read <link="https://rooftop.example/privacy">the rules</link>)";
	object.Add<OpenHyperlink>();
	Run.Frames(1);

	auto& asked = DeviceStandIn::Current().Asked;
	// The second argument picks a place along the text: 0.2 falls on "Read", in front of the link,
	// and 0.6 on the link itself.
	Tap(text, 0.2f);
	EXPECT_THAT(asked, IsEmpty());
	Tap(text, 0.6f);
	EXPECT_THAT(asked, ElementsAre("Open https://rooftop.example/privacy"));
}

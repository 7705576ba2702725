/*
 * Runs the real screen of skills, gadgets, skins and hero preview, and steers it through its view
 * models. The fixture's constructor opens the screen, and the tests then tap tabs and buttons,
 * fill in data as a mediator would and read the views. Most data has to be set before the command
 * that makes the view build from it, and fades need a number of frames before their result can be
 * checked. Logged collects what is logged meanwhile, so several tests end by demanding that it is
 * empty.
 */
#include "base/Log.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/heroes/CharacterSelectView.h"
#include "ui/heroes/DotProgressView.h"
#include "ui/heroes/GadgetFamilySelectView.h"
#include "ui/heroes/GadgetSelectView.h"
#include "ui/heroes/HeroTurner.h"
#include "ui/heroes/PreviewCharacterView.h"
#include "ui/heroes/SkillDetailsView.h"
#include "ui/heroes/SkillTreeView.h"
#include "ui/heroes/SkillsAnimatedView.h"
#include "ui/heroes/SkillsScreenView.h"
#include "ui/heroes/SkinsSelectView.h"
#include "ui/heroes/TabButtonView.h"
#include "ui/navigation/IScreenProvider.h"
#include "ui/widgets/Tip.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The screen of the heroes with its mediators' work done by hand.
struct SkillsScreenTest : PopupFixture
{
	SkillsScreenTest()
	{
		Run.Start();
		Run.Frames(1);
		Screen = Run.Services().Resolve<IScreenProvider>().GetModel<SkillsScreenViewModel>();
		// TryShow is only a request; somebody has to answer it with Show and pass on the callback.
		// The subscription must exist before the provider shows the screen below, or the request
		// would go unanswered.
		Listening.push_back(
			Screen->TryShow.Subscribe([this](const CompleteAction& done) { Screen->Show.Execute(done); }));
		Run.Services().Resolve<IScreenProvider>().Show<SkillsScreenViewModel>({});
		Run.Frames(1);
	}

	// Throws when the template has no tab of this type, so a test fails here and not later on a
	// wrong tab.
	TabButtonView& Tab(TabType type)
	{
		for (const Ref<TabButtonView>& tab : Find<SkillsScreenView>().TabButtonViews)
			if (tab->Type == type)
				return *tab;
		throw std::runtime_error("no tab");
	}

	// Builds rows of one, two and one skills. The cells are numbered row by row, so
	// KorvexWebStrike is Root[1]. Three child links lead to skills in the tree, while the one to
	// "Unknown" leads nowhere. The rows must be in place before UpdateSkillTree, which builds the
	// view from them.
	void FillTree(SkillTreeViewModel& tree)
	{
		auto skill = [](const char* id, std::vector<SkillId> children) {
			auto made = std::make_shared<SkillViewModel>();
			made->SkillId.Set(SkillId(id));
			made->SkillIconViewModel.Icon.Set(SpriteAssetId(std::string("Icon_") + id));
			made->ChildrenSkills = std::move(children);
			return made;
		};
		tree.Skills = {{skill("KorvexCombo", {SkillId("KorvexWebStrike"), SkillId("KorvexWebYank")})},
			{skill("KorvexWebStrike", {SkillId("KorvexAirCombo")}), skill("KorvexWebYank", {SkillId("Unknown")})},
			{skill("KorvexAirCombo", {})}};
		tree.UpdateSkillTree.Execute("Korvex");
	}

	// Initialized before the constructor's body runs, so lines logged while the screen opens are
	// kept as well.
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	std::shared_ptr<SkillsScreenViewModel> Screen;
};

} // namespace

TEST_F(SkillsScreenTest, TabsChangeWithTheHero)
{
	std::vector<std::string> told;
	Subscription gadgets = Screen->GadgetOpened.Subscribe([&] { told.push_back("gadgets"); });
	Subscription visible = Screen->PreviewCharacterViewModel.MakeCharacterVisible.Subscribe(
		[&](bool isVisible) { told.push_back(isVisible ? "hero" : "no hero"); });
	Tap(Tab(TabType::Skills));
	Tap(Tab(TabType::Gadgets));
	// The exchange hands the list over and leaves it empty for what follows.
	EXPECT_THAT(std::exchange(told, {}), ElementsAre("no hero", "hero", "gadgets"));
	EXPECT_TRUE(Find<GadgetSelectView>().Object().IsActiveInHierarchy());
	EXPECT_FALSE(Find<PreviewCharacterView>().Object().IsActiveInHierarchy());

	// The mark is held back while its tab is open but not forgotten: it appears at the end of this
	// test, when another tab is selected and the tabs are enabled again.
	Screen->HasUpgrades.Execute(true, TabType::Gadgets);
	EXPECT_FALSE(Tab(TabType::Gadgets).NewUpdatesLabel->IsActive()) << "he looks at it already";

	// A hero whom the player lacks.
	Screen->ShowUnlockLabel.Execute(CharacterId::Varu, true);
	Screen->SelectTab.Execute(TabType::Details);
	// Locks Gadgets but leaves Skins available.
	Screen->EnableTab.Execute(false);
	EXPECT_EQ(Tab(TabType::Gadgets).State(), TabState::Locked);
	EXPECT_EQ(Tab(TabType::Skins).State(), TabState::Available);
	const SkillsScreenView& view = Find<SkillsScreenView>();
	// Each active hint adds one; of all the hints under the root a single one may show for this
	// hero.
	int hints = 0;
	for (const SceneObject& hint : view.UnlockItemsRoot->Children())
		hints += hint.IsActiveInHierarchy();
	EXPECT_EQ(hints, 1);
	told.clear();
	// A locked tab ignores the tap: neither the gadgets nor the hero's visibility are reported.
	Tap(Tab(TabType::Gadgets));
	EXPECT_THAT(told, IsEmpty());

	Screen->DisableUnlockLabels.Execute();
	Screen->EnableTab.Execute(true);
	EXPECT_TRUE(Tab(TabType::Gadgets).NewUpdatesLabel->IsActive());
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(SkillsScreenTest, TheTreeShowsHowSkillsOpenEachOther)
{
	Tap(Tab(TabType::Skills));
	SkillTreeViewModel& tree = Screen->CharacterSkillTreeViewModel;
	FillTree(tree);
	SkillTreeView& view = *Find<SkillsScreenView>().CharacterSkillTreeView;
	ASSERT_EQ(view.Root.Count(), 4);
	// The links are the combo to its two children and KorvexWebStrike to KorvexAirCombo.
	EXPECT_EQ(view.LinksRoot->ChildCount(), 3) << "the unknown skill has no cell";

	// Each line ends in the middle of a skill.
	const SceneObject& link = *view.LinksRoot->Children().begin();
	const Rectangle& line = *link.Find<Rectangle>();
	// In the line's own space its far end is (width, 0), however it is turned. Both points are
	// compared on the screen, because line and cell have different parents.
	const Vector2 end = line.ToScreen({line.Size().x, 0});
	const Vector2 skill = view.Root[1].Object().Find<Rectangle>()->ToScreen({});
	EXPECT_NEAR(end.x, skill.x, 0.5f);
	EXPECT_NEAR(end.y, skill.y, 0.5f);

	// The skill at the start of a link decides its colour: once the combo is at its top level, the
	// link that leaves it counts as available.
	tree.Skills[0][0]->IsMaxLevel.Set(true);
	EXPECT_EQ(link.Find<Image>()->Color, view.Root[0].AvailableSkillLinkColor);

	// Filling the tree again must replace cells and lines; if the old ones stayed there would be
	// eight and six.
	FillTree(tree);
	Run.Frames(1);
	EXPECT_EQ(view.Root.Count(), 4);
	EXPECT_EQ(view.LinksRoot->ChildCount(), 3) << "drawn anew";

	// A tree whose only row is empty is refused with an exception, whichever hero is named.
	tree.Skills = {{}};
	EXPECT_THROW(tree.UpdateSkillTree.Execute("Korvex"), InvalidOperationException);
	EXPECT_THROW(tree.UpdateSkillTree.Execute("Nobody"), InvalidOperationException);
}

TEST_F(SkillsScreenTest, DetailsComeBesideTheTreeAndGoAgain)
{
	Tap(Tab(TabType::Skills));
	SkillTreeViewModel& tree = Screen->CharacterSkillTreeViewModel;
	FillTree(tree);
	SkillTreeView& view = *Find<SkillsScreenView>().CharacterSkillTreeView;
	// Stands in for the mediator: choosing a skill is only reported, and the details open when
	// somebody asks for them.
	Subscription select = tree.Skills[1][0]->Select.Subscribe([&](const Ref<SkillView>&) {
		tree.ShowSkillDetails.Execute();
	});
	Run.Frames(1);
	Tap(view.Root[1]);
	Run.Frames(30);
	const SkillDetailsView& details = *view.SkillDetails;
	EXPECT_TRUE(details.Root->IsActiveInHierarchy());
	EXPECT_EQ(CanvasGroup::OpacityOf(*details.Root), 1);
	EXPECT_EQ(CanvasGroup::OpacityOf(Tab(TabType::Skins).Object()), 0);
	// Opacity alone would not keep a hidden tab from taking taps, so it must be barred from input
	// too while the details are open.
	EXPECT_FALSE(CanvasGroup::IsInteractableAt(Tab(TabType::Skins).Object()));
	Tap(*view.BackButton);
	Run.Frames(30);
	// After the fade the details are switched off as a whole, not merely left transparent.
	EXPECT_FALSE(details.Root->IsActive());
	EXPECT_TRUE(CanvasGroup::IsInteractableAt(Tab(TabType::Skins).Object()));
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(SkillsScreenTest, ASkillIsBoughtOnceAndForTheOneThatWasTapped)
{
	Tap(Tab(TabType::Skills));
	SkillTreeViewModel& tree = Screen->CharacterSkillTreeViewModel;
	FillTree(tree);
	SkillTreeView& view = *Find<SkillsScreenView>().CharacterSkillTreeView;
	const SkillDetailsView& panel = *view.SkillDetails;
	SkillDetailsViewModel& details = tree.SkillDetailsViewModel;
	details.ObtainForAdEnabled = true;
	details.SkillId.Set(SkillId("KorvexWebStrike"));
	details.SkillView.Set(view.Root[1]);
	details.Price.Set(100);
	details.SkillState.Set(SkillUpgradeState::CanUpgrade);
	EXPECT_TRUE(panel.AdsButton->Object().IsActive());
	EXPECT_FALSE(panel.UnlockButton->Object().IsActive());
	// A plain flag tells nobody that it changed, so the panel notices it with the next report of
	// the state. The state keeps its value here, which is why SetAndTell is used instead of Set.
	details.ObtainForPriceEnabled = true;
	details.SkillState.SetAndTell(SkillUpgradeState::CanUpgrade);
	EXPECT_TRUE(panel.UnlockButton->Object().IsActive());

	std::vector<std::string> told;
	Subscription obtain = details.TryObtainForPrice.Subscribe([&](const SkillId& skill) {
		told.push_back("pay for " + std::string(skill.View()));
		// Asked for twice in a row, the animation must still end in a single purchase.
		details.PlayObtainAnimation.Execute();
		details.PlayObtainAnimation.Execute();
	});
	Subscription finished = details.ObtainAnimationFinished.Subscribe(
		[&](const SkillId& skill) { told.push_back("got " + std::string(skill.View())); });
	tree.ShowSkillDetails.Execute();
	Run.Frames(30);
	Tap(*panel.UnlockButton);
	Run.Frames(12);
	// Twelve frames in, the animation is about half way, so the changes below hit it while it
	// runs.
	EXPECT_NEAR(view.Root[1].SkillBackgroundFx->FillAmount, 0.5f, 0.1f);

	// Another hero's tree takes the cells, and the screen closes.
	details.SkillId.Set(SkillId("VaruSlam"));
	view.Root.Clear();
	Screen->Hide.Execute();
	Run.Frames(120);
	// The details now point at another skill, the cells are cleared and the screen is hidden, yet
	// the end is reported once and for the skill with which the animation began.
	EXPECT_THAT(told, ElementsAre("pay for KorvexWebStrike", "got KorvexWebStrike"));
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(SkillsScreenTest, ABoughtSkillGetsTheFrameOfThoseThatHeHasAndTheNextCanBeBoughtWhateverHappens)
{
	Tap(Tab(TabType::Skills));
	SkillTreeViewModel& tree = Screen->CharacterSkillTreeViewModel;
	FillTree(tree);
	SkillView& cell = Find<SkillsScreenView>().CharacterSkillTreeView->Root[1];
	SkillDetailsViewModel& details = tree.SkillDetailsViewModel;
	details.SkillView.Set(cell);
	int given = 0;
	// Marks the skill as obtained before it throws, so the cell's frame can be checked whatever
	// becomes of the rest. Only the first call fails.
	Subscription finished = details.ObtainAnimationFinished.Subscribe([&] {
		tree.Skills[1][0]->IsObtained.Set(true);
		if (++given == 1)
			throw InvalidOperationException("Nobody can pay");
	});
	// The second pass proves that the exception didn't leave the animation marked as still
	// running, which would block later purchases.
	for (int time = 1; time <= 2; ++time)
	{
		details.PlayObtainAnimation.Execute();
		Run.Frames(180);
		EXPECT_EQ(given, time);
	}
	// An obtained skill swaps the small frame for the big one; the two never show together here.
	EXPECT_TRUE(cell.ActiveSkillFrameBig->IsActive());
	EXPECT_FALSE(cell.ActiveSkillFrame->IsActive());
	// The exception of the first pass ends up in the log, and the second pass adds nothing.
	EXPECT_EQ(Logged.size(), 1u);
}

TEST_F(SkillsScreenTest, AStepOfAComboShowsWhatIsPressedAndHowOften)
{
	// With a counter, three taps are one icon and "x3"; without it, two holds are two icons. A
	// type that isn't known gets no text but keeps its icon.
	const struct
	{
		const char* Type; // none is passive
		int Count;
		bool UseCounter;
		const char* Text;
		const char* Counter;
		int Icons;
	} cases[] = {
		{"Tap", 3, true, "Tap", "x3", 1},
		{"Hold", 2, false, "Hold", "", 2},
		{"", 3, true, "Always works", "", 0},
		{"Else", 1, false, "", "", 1},
	};
	Tap(Tab(TabType::Skills));
	Screen->CharacterSkillTreeViewModel.ShowSkillDetails.Execute();
	const auto& combos = Find<SkillsScreenView>().CharacterSkillTreeView->SkillDetails->Combos;
	for (const auto& each : cases)
	{
		auto combo = std::make_shared<SkillComboViewModel>();
		// The string_view makes this a comparison of characters; two plain pointers would be
		// compared by address.
		combo->IsPassive = each.Type == std::string_view();
		combo->TextType = each.Type;
		combo->Count = each.Count;
		combo->UseCounter = each.UseCounter;
		Screen->CharacterSkillTreeViewModel.SkillDetailsViewModel.ComboViewModels.Set({combo});
		Run.Frames(1);
		ASSERT_EQ(combos.Count(), 1);
		const SkillComboView& view = combos[0];
		EXPECT_EQ(view.Label->Object().Find<Label>()->Text, each.Text);
		// A counter that is switched off is read as empty, whatever its label still holds.
		EXPECT_EQ(view.Counter->Object().IsActive() ? view.Counter->Text : "", each.Counter);
		// One child of the parent isn't an icon and is taken off the count.
		EXPECT_EQ(view.Parent->ChildCount() - 1, each.Icons) << each.Text;
	}
}

TEST_F(SkillsScreenTest, SkinsOfferOneWayEach)
{
	Tap(Tab(TabType::Skins));
	SkinsSelectViewModel& skins = Screen->SkinsSelectViewModel;
	// The cells are created in the order of the type's numeric values, so index and type agree in
	// the rest of the test; skin 4 is the one with a goal.
	for (int type = 0; type < 8; ++type)
	{
		skins.Skins.push_back(std::make_shared<SkinCellViewModel>());
		skins.Skins.back()->CellType.Set(static_cast<CharacterSkinCellType>(type));
		skins.Skins.back()->SkinId.Set(CharacterSkinId("Skin" + std::to_string(type)));
	}
	skins.Skins[4]->GoalText.Set("3/10");
	skins.Create.Execute();
	Run.Frames(1);
	const SkinsSelectView& view = *Find<SkillsScreenView>().SkinSelectView;
	ASSERT_EQ(view.Cells.Count(), 8);
	// The eight cells take the places 0 to 7, and the notice of skins to come has to stay behind
	// them.
	EXPECT_EQ(view.SoonSkin->SiblingIndex(), 8);

	std::vector<std::string> told;
	for (int type = 0; type < 8; ++type)
	{
		SkinCellViewModel& skin = *skins.Skins[type];
		Listening.push_back(skin.TryGetSkin.Subscribe(
			[&](SkinCellViewModel& asked) { told.push_back("get " + std::string(asked.SkinId.Value().View())); }));
		Listening.push_back(skin.GoalTipClick.Subscribe([&] { told.push_back("tip"); }));
		const SkinCellView& cell = view.Cells[type];
		// Type 0 offers no button, the others exactly one, so a player never sees two ways to the
		// same skin.
		int buttons = 0;
		for (const Ref<Button>& button : {cell.GetButton, cell.MoneyButton, cell.AdsButton, cell.GoalButton, cell.ShopButton,
				 cell.EventMissionButton, cell.DailyRewardButton})
			buttons += button->Object().IsActiveInHierarchy();
		EXPECT_EQ(buttons, type == 0 ? 0 : 1) << type;
		// A click on the whole cell asks for the skin, except for type 4, where it brings up the
		// tip about the goal.
		cell.Button->Click();
	}
	EXPECT_THAT(std::exchange(told, {}), ElementsAre("get Skin0", "get Skin1", "get Skin2", "get Skin3", "tip", "get Skin5",
		"get Skin6", "get Skin7"));
	const Tip& tip = *view.Cells[4].Tip;
	Run.Frames(60);
	EXPECT_EQ(tip.CanvasGroup->Opacity, 1);
	// With the tip fully visible, a click on the goal neither restarts its fade nor reports
	// another tip.
	view.Cells[4].GoalButton->Click();
	Run.Frames(1);
	EXPECT_EQ(tip.CanvasGroup->Opacity, 1) << "it is there already";
	EXPECT_THAT(told, IsEmpty());
	// The tip must not outlast its tab, or it would still be there on the way back.
	Tap(Tab(TabType::Details));
	EXPECT_EQ(tip.CanvasGroup->Opacity, 0);
}

TEST_F(SkillsScreenTest, AGadgetThatIsCarriedStandsFirst)
{
	Tap(Tab(TabType::Gadgets));
	auto& families = Screen->GadgetSelectViewModel.GadgetFamilySelectViewModel;
	ASSERT_EQ(families.size(), 5u);
	EXPECT_EQ(families[0]->GadgetFamilyId, GadgetFamilyId("Shooters"));
	for (const char* id : {"WebShot", "StunTurret", ""})
	{
		auto slot = std::make_shared<GadgetSelectButtonViewModel>();
		// A slot without an id stands for an empty place: it gets neither gadget nor icon, but
		// still a progress.
		if (*id)
		{
			slot->GadgetId.Set(GadgetId(id));
			slot->Icon.Set(SpriteAssetId(std::string("Icon_") + id));
		}
		slot->UpgradeProgress.MaxValue.Set(3);
		slot->UpgradeProgress.CurrentValue.Set(1);
		families[0]->Gadgets.Add(slot);
	}
	Run.Frames(1);
	const GadgetFamilySelectView& row = *Find<GadgetSelectView>().GadgetFamilySelectView[0];
	ASSERT_EQ(row.Gadgets.Count(), 3);
	// The progress bar has one child for each step of its maximum, here 3. The empty slot hides
	// its bar although values were set.
	EXPECT_EQ(row.Gadgets[0].UpgradeProgress->Object().ChildCount(), 3);
	EXPECT_FALSE(row.Gadgets[2].UpgradeProgress->Object().IsActive());
	// Reads the slots in the order in which they stand on the screen. Indexing row.Gadgets keeps
	// the order of creation instead, so Gadgets[2] remains the empty slot wherever it is moved.
	auto order = [&] {
		std::string ids;
		for (const SceneObject& slot : row.Gadgets->Children())
			ids += std::string(slot.Find<GadgetSelectButtonView>()->ViewModel()->GadgetId.Value().View()) + ";";
		return ids;
	};
	// The chosen gadget moves to the front and the others keep their order. An id that no slot has
	// changes nothing, while an empty id brings the empty slot forward.
	families[0]->TrySetAsFirstGadget.Execute(GadgetId("StunTurret"));
	EXPECT_EQ(order(), "StunTurret;WebShot;;");
	families[0]->TrySetAsFirstGadget.Execute(GadgetId("Nothing"));
	EXPECT_EQ(order(), "StunTurret;WebShot;;");
	families[0]->TrySetAsFirstGadget.Execute({});
	EXPECT_EQ(order(), ";StunTurret;WebShot;");
	// The background of the carried gadget goes along to the new first slot and leaves StunTurret,
	// which stood first before.
	EXPECT_TRUE(row.Gadgets[2].EquippedGadgetSlotBackgroundImages[0]->IsActive());
	EXPECT_FALSE(row.Gadgets[1].EquippedGadgetSlotBackgroundImages[0]->IsActive());
}

TEST_F(SkillsScreenTest, PartsOfAHeroAreCountedUp)
{
	PreviewCharacterViewModel& hero = Screen->PreviewCharacterViewModel;
	PreviewCharacterView& view = Find<PreviewCharacterView>();
	hero.SetType.Execute(CharacterSelectButtonType::AvailableForDiscoveryForPercents);
	const struct
	{
		int Current;
		float Boost;
		const char* Gain;
	} cases[] = {{95, 0.1f, "+5%"}, {30, 0.1f, "+10%"}, {30, 0.125f, "+12%"}};
	for (const auto& each : cases)
	{
		hero.SetBoostText.Execute(each.Current, 100, each.Boost);
		EXPECT_EQ(view.UnlockBoost->Text, each.Gain);
	}
	EXPECT_EQ(view.PercentText->Text, "30%");

	int ends = 0;
	auto end = [&] { ++ends; };
	// Counts from the 30 of the last case towards 40, so 35% is the middle of the way.
	hero.PlayPercentChangeAnimation.Execute(40, end);
	Run.Frames(90);
	EXPECT_EQ(view.PercentText->Text, "35%");
	// Changing the type stops the running count, and its callback must not come afterwards, since
	// it would concern a hero who is no longer shown.
	hero.SetType.Execute(CharacterSelectButtonType::Dead);
	Run.Frames(200);
	EXPECT_EQ(ends, 0) << "another hero";

	// A count that was cut off doesn't stop the next one, which runs to its end and calls back
	// once.
	hero.PlayPercentChangeAnimation.Execute(100, end);
	Run.Frames(200);
	EXPECT_EQ(ends, 1);
	EXPECT_EQ(view.PercentText->Text, "100%");
	EXPECT_EQ(view.PercentText->Object().LocalScale(), Vector3());
}

TEST_F(SkillsScreenTest, AHeroTurnsAgainstTheFinger)
{
	float turned = 0;
	Subscription turn = Screen->PreviewCharacterViewModel.RotateCharacter.Subscribe([&](float way) { turned = way; });
	HeroTurner& area = *Find<PreviewCharacterView>().HeroTurner;
	// The turn is 0.3 times the length of the movement, against its direction in x: (30, 40) has
	// length 50 and gives -15. A purely vertical movement counts as one to the right, so (0, 10)
	// gives -3.
	const std::pair<Vector2, float> cases[] = {{{30, 40}, -15}, {{-30, 40}, 15}, {{0, 10}, -3}};
	for (const auto& [moved, expected] : cases)
	{
		area.OnDrag.Raise({.Moved = moved});
		EXPECT_FLOAT_EQ(turned, expected);
	}
}

TEST_F(SkillsScreenTest, LooksRightOnEveryPhoneInEveryLanguage)
{
	const SceneObject& window = Find<SkillsScreenView>().Object();
	const LocalizationId longText = LongestText("Skill/*/Description");
	PreviewCharacterViewModel& hero = Screen->PreviewCharacterViewModel;
	hero.Name.Set(LocalizationId("Hero/Zovozizad"));
	hero.Description.Set(LongestText("Hero/*/Description"));
	hero.BattlePassButtonText.Set(12);
	hero.BattlePassPriceText.Set("1 299,99 R$");
	// Goes through the types by number. Types 2 and 3 need further data after SetType before their
	// part of the window is filled.
	for (int type = 0; type < 7; ++type)
	{
		hero.SetType.Execute(static_cast<CharacterSelectButtonType>(type));
		if (type == 2)
			hero.SetProgressionCounter.Execute(3, 12);
		if (type == 3)
			hero.BattlePassLevelButtonType.Set(PreviewCharacterBattlePassType::Premium);
		EXPECT_THAT(FindFaultsOfLook(window), IsEmpty()) << "hero " << type;
	}

	Tap(Tab(TabType::Skills));
	SkillTreeViewModel& tree = Screen->CharacterSkillTreeViewModel;
	FillTree(tree);
	SkillDetailsViewModel& skill = tree.SkillDetailsViewModel;
	skill.SkillName.Set(LongestText("Skill/*"));
	skill.SkillDescription.Set(longText);
	skill.Price.Set(15000);
	skill.ObtainForAdEnabled = skill.ObtainForPriceEnabled = true;
	for (SkillUpgradeState state : {SkillUpgradeState::Locked, SkillUpgradeState::CanUpgrade, SkillUpgradeState::MaxLevel})
	{
		// Told even if the state already has this value, so that the buttons follow the two flags
		// set above.
		skill.SkillState.SetAndTell(state);
		tree.ShowSkillDetails.Execute();
		Run.Frames(30);
		EXPECT_THAT(FindFaultsOfLook(window), IsEmpty()) << "skill " << static_cast<int>(state);
	}
	// While the details are open the other tabs can't be tapped, so they have to close before the
	// switch to the gadgets.
	tree.HideSkillDetails.Execute();
	Run.Frames(30);

	Tap(Tab(TabType::Gadgets));
	GadgetDetailsViewModel& gadget = Screen->GadgetSelectViewModel.GadgetDetailsViewModel;
	gadget.SkillName.Set(LongestText("Gadget/*"));
	gadget.SkillDescription.Set(longText);
	EXPECT_THAT(FindFaultsOfLook(window), IsEmpty()) << "gadgets";

	Tap(Tab(TabType::Skins));
	for (int type = 0; type < 8; ++type)
	{
		// One skin at a time keeps the cell under test at index 0, and each type is judged with
		// its tip fully faded in.
		Screen->SkinsSelectViewModel.Skins = {std::make_shared<SkinCellViewModel>()};
		Screen->SkinsSelectViewModel.Skins[0]->CellType.Set(static_cast<CharacterSkinCellType>(type));
		Screen->SkinsSelectViewModel.Skins[0]->GoalDescriptionKey.Set(LongestText("Skin/*/Goal"));
		Screen->SkinsSelectViewModel.Create.Execute();
		Run.Frames(1);
		Find<SkillsScreenView>().SkinSelectView->Cells[0].Tip->Show();
		Run.Frames(60);
		EXPECT_THAT(FindFaultsOfLook(window), IsEmpty()) << "skin " << type;
	}
}

// Spoils the screen on purpose to prove that the search for faults finds something; without this,
// the empty results elsewhere would mean little.
TEST_F(SkillsScreenTest, FaultsOfLookAreFound)
{
	Label& tab = *Tab(TabType::Skins).Label;
	// With the minimum equal to the size the label can't shrink its text to fit, so part of it is
	// cut off.
	tab.MinFontSize = tab.FontSize = 80;
	// A tab of this width reaches over its neighbours.
	Tab(TabType::Skills).Object().Find<Rectangle>()->SetWidth(1000);
	const std::vector<std::string> faults = FindFaultsOfLook(Find<SkillsScreenView>().Object());
	EXPECT_THAT(faults, testing::Contains(testing::HasSubstr("Skins/Label shows only")));
	EXPECT_THAT(faults, testing::Contains(testing::HasSubstr("Tabs/Skills lies over")));
}

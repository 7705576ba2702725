/*
 * Plays on the battle screen with a simulated finger and compares what the view models are asked
 * for with what is visible. The fixture takes the part of the game: it answers whether a new hero
 * may be chosen and writes requests into Asked, in the order they come. Tests of the spinner add
 * heroes first, since its middle slot refers to an item of that list. Others press the buttons,
 * watch an animation, look for overlapping popups and count allocations.
 */
#include "engine/canvas/CanvasGroup.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/localisation/Localization.h"
#include "tests/Allocations.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/BattleScreenView.h"
#include "ui/battle/ProgressionButtonAnimation.h"
#include "ui/battle/ProgressionButtonView.h"
#include "ui/battle/bars/HealthBarSetPopupView.h"
#include "ui/battle/missions/DefendObjectMissionPopupView.h"
#include "ui/battle/missions/MissionsJournalPopupView.h"
#include "ui/battle/squad/HeroSquadLoopingSpinner.h"
#include "ui/battle/talks/DialoguePopupView.h"
#include "ui/navigation/IWindowProvider.h"

// What a player sees and touches on the screen of play.

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using State = HeroSquadMemberSpinnerViewModel::HeroSquadMemberState;

namespace {

struct BattleScreenTest : PopupFixture
{
	std::shared_ptr<BattleScreenViewModel> Screen =
		Run.Services().Resolve<IWindowProvider>().GetScreen<BattleScreenViewModel>();
	// A reference into the screen's view model, which Screen keeps alive; Screen must therefore be
	// declared first.
	HeroSquadViewModel& Squad = Screen->HeroSquadViewModel;
	HeroSquadLoopingSpinner& Spinner = Find<HeroSquadLoopingSpinner>();
	std::vector<std::string> Asked;

	BattleScreenTest()
	{
		Screen->Show.Execute();
		// The spinner asks for this before it lets a hero be chosen, and the answer is read from
		// CanSelectNewMember. A test changes CanSelect to refuse.
		Listening.push_back(Squad.UpdateCanSelectNewMember.Subscribe([this] { Squad.CanSelectNewMember.Set(CanSelect); }));
		Listening.push_back(Squad.OnSpinnerDragBegin.Subscribe([this] { Asked.push_back("drag"); }));
		Listening.push_back(Squad.OnSpinnerDragEnd.Subscribe([this] { Asked.push_back("end"); }));
	}

	// The first one is played.
	void AddHeroes(const std::vector<std::string>& names)
	{
		for (const std::string& name : names)
		{
			auto hero = std::make_shared<HeroSquadMemberSpinnerViewModel>();
			hero->Icon.Set(SpriteAssetId("Icon_" + name));
			hero->Name.Set(LocalizationId("Hero/" + name));
			// The list is still empty for the first name only, so exactly one hero starts as
			// selected.
			hero->State.Set(Squad.SpinnerMembers.IsEmpty() ? State::Selected : State::Active);
			hero->Health.Set(1);
			Listening.push_back(hero->TrySelect.Subscribe(
				[this, name](const std::shared_ptr<HeroSquadMemberSpinnerViewModel>&, HeroSquadMemberSelectType type) {
					Asked.push_back(name + (type == HeroSquadMemberSelectType::Tap ? " by a tap" : " by a drag"));
				}));
			Squad.SpinnerMembers.Add(std::move(hero));
		}
		Squad.IsSpinnerSelectorOn.Set(true);
		// Scrolling takes time; the frames after it let the spinner come to rest before a test
		// touches it.
		Squad.ScrollTo.Execute(Squad.SpinnerMembers[0]);
		Run.Frames(60);
	}

	// Leaves the list empty, so the next check sees only what was asked since this one.
	std::vector<std::string> TakeAsked() { return std::exchange(Asked, {}); }

	// On the spinner; 0 is its upper end.
	Vector2 PlaceAt(float height) const
	{
		const Rectangle& area = *Spinner.Object().Find<Rectangle>();
		// The area's y grows upwards, so the height is turned round: 0.9 lies a tenth of the area
		// above its lower end, and 0.1 a tenth below its upper end.
		return area.ToScreen({0, area.Area().y + area.Area().height * (1 - height)});
	}

	void Touch(Vector2 place, int frames = 1)
	{
		// The same finger is used throughout, so a second call without a lift is a drag and not
		// another touch.
		Input::Current().Touch(1, place);
		Run.Frames(frames);
	}

	void Lift()
	{
		Input::Current().Lift(1);
		// A choice made by dragging is settled after the finger is gone, so the spinner gets time
		// to stop.
		Run.Frames(60);
	}

	void TapAt(float height)
	{
		Touch(PlaceAt(height));
		Lift();
	}

	std::string InTheMiddle() const
	{
		// The slot holds an index into the members, so this needs a spinner that already has
		// heroes.
		return std::string(Squad.SpinnerMembers[Spinner.MiddleSlot()->Item]->Icon.Value().View());
	}

	static std::string Seen() { return Scenes::Current().Find<Canvas>()->Print(); }

	bool CanSelect = true;
};

} // namespace

TEST_F(BattleScreenTest, ATapAboveOrBelowTheMiddleAsksForTheNextHero)
{
	AddHeroes({"Korvex", "Varu", "Ruved", "VuvaVor", "Vurever"});
	EXPECT_EQ(InTheMiddle(), "Icon_Korvex");
	EXPECT_THAT(Seen(), HasSubstr("NameHPPanel"));
	TapAt(0.5f);
	EXPECT_THAT(TakeAsked(), IsEmpty());
	TapAt(0.9f);
	EXPECT_THAT(TakeAsked(), ElementsAre("Varu by a tap"));
	// The first hero is in the middle, so the place above it belongs to the fifth: the list closes
	// into a ring.
	TapAt(0.1f);
	EXPECT_THAT(TakeAsked(), ElementsAre("Vurever by a tap")) << "the last follows the first";

	CanSelect = false;
	TapAt(0.9f);
	EXPECT_THAT(TakeAsked(), IsEmpty());
}

TEST_F(BattleScreenTest, ADragAsksForWhomItBringsToTheMiddle)
{
	AddHeroes({"Korvex", "Varu", "Ruved"});
	EXPECT_FALSE(Spinner.IsEndless) << "they are all in sight";
	EXPECT_EQ(InTheMiddle(), "Icon_Korvex");
	Touch(PlaceAt(0.5f));
	// The finger goes up in two steps, and the hero below the middle follows it there. The frames
	// between let the spinner take up the motion.
	Touch(PlaceAt(0.5f) + Vector2{0, 60}, 5);
	Touch(PlaceAt(0.5f) + Vector2{0, 130}, 20);
	EXPECT_EQ(InTheMiddle(), "Icon_Varu");
	Lift();
	// The choice is asked for after the end of the drag, not while heroes pass through the middle.
	EXPECT_THAT(TakeAsked(), ElementsAre("drag", "end", "Varu by a drag"));

	Squad.ScrollTo.Execute(Squad.SpinnerMembers[0]);
	Run.Frames(60);
	CanSelect = false;
	Touch(PlaceAt(0.5f));
	Touch(PlaceAt(0.5f) + Vector2{0, 130}, 20);
	EXPECT_EQ(InTheMiddle(), "Icon_Korvex") << "it doesn't move";
	Lift();
	// A refused drag is not announced, but its end still is, so a listener must bear an end
	// without a beginning.
	EXPECT_THAT(TakeAsked(), ElementsAre("end"));

	// Removed from the back: taking out index 1 first would leave nothing at index 2.
	Squad.SpinnerMembers.Remove(Squad.SpinnerMembers[2]);
	Squad.SpinnerMembers.Remove(Squad.SpinnerMembers[1]);
	CanSelect = true;
	Run.Frames(2);
	TapAt(0.9f);
	EXPECT_THAT(TakeAsked(), IsEmpty()) << "nobody else is left";
}

TEST_F(BattleScreenTest, ADeadHeroIsGrey)
{
	AddHeroes({"Korvex", "Varu"});
	const auto& icon = *Scenes::Current().FindObject("CharacterIcon")->Find<Image>();
	const ShaderProperty grey("_Grayscale");
	// The material may not hold the value until it is first set, and a missing one counts as 0.
	EXPECT_EQ(icon.Material->Floats.Find(grey) ? *icon.Material->Floats.Find(grey) : 0, 0);
	// Both heroes die, so it doesn't matter whose icon was found above.
	for (const auto& hero : Squad.SpinnerMembers)
		hero->Health.Set(0);
	EXPECT_EQ(*icon.Material->Floats.Find(grey), 1);
}

TEST_F(BattleScreenTest, ItsButtonsLeadElsewhere)
{
	const std::pair<const char*, ActionCommand*> buttons[] = {{"SettingsBtn", &Screen->OpenSettings},
		{"SkillsBtn", &Screen->OpenSkills}, {"CashShopBtn", &Screen->OpenCashShop},
		{"BattlePassBtn", &Screen->OpenBattlePass}, {"SubscriptionRewardBtn", &Screen->SubscriptionRewardViewModel.Click}};
	// These two buttons depend on their own view models and are switched on before the loop taps
	// them.
	Screen->BattlePassButtonViewModel.IsEnabled.Set(true);
	Screen->SubscriptionRewardViewModel.IsActive.Set(true);
	for (const auto& [name, command] : buttons)
	{
		// The name is copied into the lambda, as the loop's binding is gone by the time of a later
		// call.
		Listening.push_back(command->Subscribe([this, name = name] { Asked.push_back(name); }));
		Tap(*Scenes::Current().FindObject(name)->Find<Button>());
		EXPECT_THAT(TakeAsked(), ElementsAre(name));
	}
	Screen->BattleScreenViewType.Set(BattleScreenViewType::Arena);
	Screen->YouCanLeave.Set(true);
	EXPECT_THAT(Seen(), Not(HasSubstr("SettingsBtn")));
	EXPECT_THAT(Seen(), HasSubstr("\"You can leave now\""));
}

TEST_F(BattleScreenTest, WaitingRewardsAskForAttention)
{
	ProgressionButtonViewModel& button = Screen->ProgressionButtonViewModel;
	button.IsEnabled.Set(true);
	const auto& animation = *Find<ProgressionButtonView>().ButtonAnimation;
	// A reference, so each check below reads the opacity of that moment; glow and sparkle further
	// down are copies to compare with.
	const float& colour = animation.IconColorCanvasGroup->Opacity;
	button.IsHighlighted.Set(true);
	Run.Frames(70);
	EXPECT_EQ(colour, 1);
	// After 70 frames the icon has its colour but the sparkle has not set out, so this is the
	// place it must come back to.
	const float rest = animation.SparkleTransform->LocalPosition().x;
	Run.Frames(70);
	EXPECT_GT(animation.SparkleTransform->LocalPosition().x, rest + 1);

	const float glow = animation.IconGlowCanvasGroup->Opacity;
	const float sparkle = animation.SparkleTransform->LocalPosition().x;
	// Tells the two clocks apart: the glow follows game time and stops, while the sparkle runs on
	// unscaled time and moves on.
	FrameLoop::Current().Time().SetTimeScale(0);
	Run.Frames(10);
	EXPECT_EQ(animation.IconGlowCanvasGroup->Opacity, glow) << "it rests with the game";
	EXPECT_NE(animation.SparkleTransform->LocalPosition().x, sparkle);
	FrameLoop::Current().Time().SetTimeScale(1);

	button.IsHighlighted.Set(false);
	Run.Frames(70);
	EXPECT_EQ(colour, 0);
	EXPECT_EQ(animation.SparkleTransform->LocalPosition().x, rest);

	button.IsHighlighted.Set(true);
	// No frame passes between the two, so switching off must also cancel what switching on has
	// only just begun.
	button.IsHighlighted.Set(false);
	Run.Frames(70);
	EXPECT_EQ(colour, 0) << "the rest never begins";
}

// The radio speaks when a mission begins, and then it is told what that is called.
TEST_F(BattleScreenTest, NothingThatIsToldLiesOverTheHeroesOrABoss)
{
	AddHeroes({"Zovozizad", "Korvex", "Varu"});
	auto bars = Make<HealthBarSetPopupViewModel>();
	auto defence = Make<DefendObjectMissionPopupViewModel>();
	auto radio = Make<DialoguePopupViewModel>();
	auto journal = Make<MissionsJournalPopupViewModel>();
	// Each pointer is taken out of its shared pointer, since the four types share only their base.
	// The popups must be open together for an overlap to be found.
	for (PopupViewModelBase* popup : std::initializer_list<PopupViewModelBase*>{&*bars, &*defence, &*radio, &*journal})
		popup->TryShow.Execute();
	auto boss = std::make_shared<EliteEnemyHealthBarViewModel>();
	boss->NameLocalized.Set(LongestText("Unit/*"));
	bars->EliteUnits.Add(boss);
	defence->UnitName.Set(LongestText("Unit/*"));
	defence->EnablePopup.Execute(true);
	// Lets the popups finish opening, then examines the screen, both standing popups and the one
	// that speaks as one picture.
	auto faultsWith = [&](const ViewBase& told) {
		Run.Frames(60);
		return FindFaultsOfLook({&Find<BattleScreenView>().Object(), &Find<HealthBarSetPopupView>().Object(),
			&Find<DefendObjectMissionPopupView>().Object(), &told.Object()});
	};
	// The radio changes its words only when its view model is told to, so a change of language is
	// passed on to it. Without this, its old text would be measured.
	Listening.push_back(
		Localization::Current().LanguageChanged.Subscribe([&] { radio->ChangeLocalization.Execute(); }));
	radio->ShowMessage.Execute({LocalizationId("Radio/Perla"), LongestText("Radio/*"), 5});
	EXPECT_THAT(faultsWith(Find<DialoguePopupView>()), IsEmpty());
	journal->ShowRecord.Execute({SpriteAssetId("Fist"), {}, LongestText("Mission/*"), 5});
	EXPECT_THAT(faultsWith(Find<MissionsJournalPopupView>()), IsEmpty());
}

TEST_F(BattleScreenTest, TakesNoMemoryWhileNothingChanges)
{
	AddHeroes({"Korvex", "Varu", "Ruved", "VuvaVor", "Vurever"});
	// This call starts the count afresh, leaving out what adding the heroes took; the next one
	// returns what the 100 frames took.
	CountAllocations();
	Run.Frames(100);
	EXPECT_EQ(CountAllocations(), 0);
}

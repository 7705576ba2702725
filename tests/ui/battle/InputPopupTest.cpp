/*
 * Puts simulated fingers on the popup that steers a hero and follows them to the view model's
 * direction, rotation and skill commands. Skills join through the view model's list, and their
 * presses and releases are written to Heard as plus and minus. Much of it deals with what happens
 * when input is cut short by hiding, clearing or disabling while a finger is still down. The rest
 * reads cooldowns and effects from the printed canvas.
 */
#include "engine/canvas/Image.h"
#include "engine/canvas/Joystick.h"
#include "engine/canvas/SegmentedBar.h"
#include "engine/input/Input.h"
#include "engine/rendering/Screen.h"
#include "tests/Allocations.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/input/HeroSenseInputView.h"
#include "ui/battle/input/InputPopupView.h"
#include "ui/battle/input/ReloadPanels.h"
#include "ui/battle/input/SkillInputView.h"
#include "ui/tutorials/SkillTutorialTargetObjectView.h"

// Fingers on the popup that steers the hero.

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

struct InputPopupTest : PopupFixture
{
	std::shared_ptr<InputPopupViewModel> Popup = Make<InputPopupViewModel>();
	std::vector<std::string> Heard;

	InputPopupTest()
	{
		Popup->JoystickPosition.Set({260, 220});
		Popup->TryShow.Execute();
	}

	std::shared_ptr<SkillInputViewModel> AddSkill(const std::string& family,
		SkillCooldownType type = SkillCooldownType::None)
	{
		// The skill is filled in and listened to before it joins the list, so its button starts
		// with the right family and no press is missed.
		auto skill = std::make_shared<SkillInputViewModel>();
		skill->SkillFamily.Set(family);
		skill->CooldownType.Set(type);
		skill->IsVisible.Set(true);
		Listening.push_back(skill->Press.Subscribe([this](const std::string& of) { Heard.push_back("+" + of); }));
		Listening.push_back(skill->Release.Subscribe([this](const std::string& of) { Heard.push_back("-" + of); }));
		Popup->Skills.Add(skill);
		return skill;
	}

	void Touch(int finger, Vector2 place)
	{
		// Moves the finger if it is already down. The frame after it is needed for the popup to
		// notice.
		Input::Current().Touch(finger, place);
		Run.Frames(1);
	}

	void Lift(int finger)
	{
		Input::Current().Lift(finger);
		Run.Frames(1);
	}

	static Vector2 PlaceOf(std::string_view name)
	{
		// The position of an object on the canvas serves directly as a place on the screen.
		const SceneObject& object = *Scenes::Current().FindObject(name);
		return {object.Position().x, object.Position().y};
	}

	std::vector<std::string> TakeHeard() { return std::exchange(Heard, {}); }
	static std::string Seen() { return Scenes::Current().Find<Canvas>()->Print(); }
};

} // namespace

TEST_F(InputPopupTest, OneThumbMovesTheHeroAndTheOtherTurnsTheCamera)
{
	Touch(1, {300, 300});
	// 140 pixels up from where the thumb came down is enough for the full direction, whose length
	// is 1.
	Touch(1, {300, 440});
	Touch(2, {1500, 700});
	EXPECT_EQ(Popup->Direction.Value(), Vector2(0, 1));
	EXPECT_TRUE(Popup->IsScreenTouched.Value());
	// The finger goes 240 pixels right and 240 down. That turns the camera by 10 sideways but only
	// 3 downwards, so the axes have different scales.
	Touch(2, {1740, 460});
	EXPECT_NEAR(Popup->Rotation.Value().x, 10, 0.001f) << "a tenth of the screen's width";
	EXPECT_NEAR(Popup->Rotation.Value().y, -3, 0.001f);
	// Rotation belongs to one frame: a finger that stays where it is turns nothing, though the
	// screen still counts as touched.
	Run.Frames(1);
	EXPECT_EQ(Popup->Rotation.Value(), Vector2()) << "it rests";
	EXPECT_TRUE(Popup->IsScreenTouched.Value());

	Popup->ReleaseInput.Execute(); // a mission begins, and both fingers stay
	Run.Frames(1);
	EXPECT_EQ(Popup->Direction.Value(), Vector2());
	EXPECT_FALSE(Popup->IsScreenTouched.Value());
	// A finger that stayed down is taken up again when it moves, and the stick starts from this
	// new place. From here, 140 to the right gives (1, 0), whatever came before the release.
	Touch(1, {310, 440});
	Touch(2, {1740, 470});
	Touch(1, {450, 440});
	EXPECT_EQ(Popup->Direction.Value(), Vector2(1, 0));
	Touch(2, {1500, 470});
	EXPECT_NEAR(Popup->Rotation.Value().x, -10, 0.001f);

	Popup->SetAllButtonsDisabled.Execute();
	EXPECT_THAT(Seen(), HasSubstr("[Joystick] opacity 0.50"));
	// Disabled controls keep their last state, so the lifted thumb takes effect only after they
	// are enabled again.
	Lift(1);
	EXPECT_EQ(Popup->Direction.Value(), Vector2(1, 0)) << "it doesn't notice";
	Popup->SetAllButtonsEnabled.Execute();
	Run.Frames(1);
	EXPECT_EQ(Popup->Direction.Value(), Vector2());

	Touch(1, {300, 300});
	Touch(1, {440, 300});
	Popup->Hide.Execute();
	EXPECT_EQ(Popup->Direction.Value(), Vector2()) << "else the hero would run on";
	EXPECT_FALSE(Popup->IsScreenTouched.Value());
}

TEST_F(InputPopupTest, ThumbsSteerBesideANotchToo)
{
	Screen::Current().Covered = {.Left = 100, .Right = 100};
	Screen::Current().Orientation = ScreenOrientation::LandscapeRight;
	Run.Frames(1);
	// Both thumbs come down 20 pixels from the edges, inside the covered strips of 100, and must
	// work there as well.
	Touch(1, {20, 300});
	Touch(1, {20, 440});
	Touch(2, {static_cast<float>(Screen::Current().Width) - 20, 700});
	EXPECT_EQ(Popup->Direction.Value(), Vector2(0, 1));
	EXPECT_TRUE(Popup->IsScreenTouched.Value());
}

TEST_F(InputPopupTest, LessonsCanBeReadInAllLanguages)
{
	int lessons = 0;
	for (const auto* target : Find<InputPopupView>().Object().FindAllInChildren<SkillTutorialTargetObjectView>())
		if (target->Object().Find<Label>())
		{
			target->Object().SetActive(true);
			EXPECT_THAT(FindFaultsOfLook(target->Object()), IsEmpty());
			++lessons;
		}
	// Guards the loop: without the count the test would also pass if no lesson with a label were
	// found.
	EXPECT_EQ(lessons, 4);
}

TEST_F(InputPopupTest, AButtonTellsOfItselfInEveryFrameUntilItIsLetGo)
{
	AddSkill("Attack");
	auto jump = AddSkill("Jump");
	// The helper runs one frame and the line below another, which makes two presses.
	Touch(1, PlaceOf("SkillAttack"));
	Run.Frames(1);
	EXPECT_THAT(TakeHeard(), ElementsAre("+Attack", "+Attack"));
	Touch(1, {1200, 900});
	EXPECT_THAT(TakeHeard(), ElementsAre("-Attack")) << "the finger has left it, though it stays on the screen";
	Run.Frames(1);
	EXPECT_THAT(TakeHeard(), IsEmpty());

	Touch(2, PlaceOf("SkillJump"));
	// A button disabled under a finger goes silent and holds back its release. The release comes
	// on enabling, so a press doesn't stay unanswered.
	jump->IsEnabled.Set(false);
	Lift(2);
	EXPECT_THAT(TakeHeard(), ElementsAre("+Jump"));
	jump->IsEnabled.Set(true);
	EXPECT_THAT(TakeHeard(), ElementsAre("-Jump")) << "no finger holds it any more";

	Touch(2, PlaceOf("SkillJump"));
	TakeHeard();
	Popup->Clear.Execute();
	EXPECT_THAT(TakeHeard(), ElementsAre("-Jump")) << "the next hero must not jump on";
	// The finger is still down where the new button appears, but a press must begin on the button
	// itself, so nothing is heard.
	AddSkill("Jump");
	Run.Frames(1);
	EXPECT_THAT(TakeHeard(), IsEmpty());

	Lift(2);
	Touch(2, PlaceOf("SkillJump"));
	Popup->Hide.Execute();
	// The touch has also left a press in the list, so the release is looked for among others.
	EXPECT_THAT(TakeHeard(), testing::Contains("-Jump"));
	Run.Frames(1);
	EXPECT_THAT(TakeHeard(), IsEmpty());
}

TEST_F(InputPopupTest, FamiliesWithoutAPlaceOfTheirOwnGetTheNextFreeSlot)
{
	// The slots are given in order of arrival: Gadget gets Slot1 and Skill gets Slot2.
	AddSkill("Gadget");
	AddSkill("Skill");
	Popup->SetAllButtonsDisabled.Execute();
	Popup->HideAllButtons.Execute();
	EXPECT_THAT(Seen(), Not(HasSubstr("SkillButton(Clone)")));
	// A family that no button has is passed over, and the named one becomes both visible and
	// usable.
	Popup->SetButtonsEnabled.Execute({"Skill", "Unknown"});
	Touch(1, PlaceOf("Slot2"));
	EXPECT_THAT(TakeHeard(), ElementsAre("+Skill"));
	Lift(1);
	Popup->Clear.Execute();
	EXPECT_EQ(Scenes::Current().FindObject("Slot1")->ChildCount(), 0);
	// Clearing must give the slots back, or this one would land in a later slot.
	AddSkill("Gadget");
	EXPECT_EQ(Scenes::Current().FindObject("Slot1")->ChildCount(), 1);
}

TEST_F(InputPopupTest, TheButtonsShowWhenTheirSkillsCanBeUsedAgain)
{
	auto dash = AddSkill("Dash", SkillCooldownType::Charges);
	dash->IsActiveCooldown.Set(true);
	dash->SetStartData.Execute(3, 3);
	// Half of three charges is 1.5: the label counts the one whole charge, and 3 - 1.5 = 1.5
	// segments are taken off the bar.
	dash->SetCharges.Execute(0.5f, 3);
	const auto& charges = *Scenes::Current().FindObject("SkillDash")->FindInChildren<ChargePanel>();
	EXPECT_EQ(charges.ChargeCount.Text->Text, "1");
	EXPECT_EQ(charges.ChargesBarMain->RemovedSegments, 1.5f);
	dash->SetStartData.Execute(1, 1);
	EXPECT_EQ(charges.ChargeCount.Text->Text, "") << "a single one needn't be counted";

	auto evade = AddSkill("Evade", SkillCooldownType::Cooldown);
	evade->IsActiveCooldown.Set(true);
	// A quarter of 8 seconds has passed, so the cover still fills 0.75 and the label shows the 6
	// seconds left.
	evade->SetCooldown.Execute(0.25f, 8);
	EXPECT_THAT(Seen(), HasSubstr("[SkillButton_Cover] filled 0.75"));
	EXPECT_THAT(Seen(), HasSubstr("\"6\""));
	evade->SetCooldown.Execute(1, 8);
	EXPECT_THAT(Seen(), HasSubstr("\"0\""));

	auto ultimate = AddSkill("Ultimate", SkillCooldownType::Ultimate);
	// Just short of full must still look unfinished; the fill disappears at exactly 1. The flame
	// needs more than that and waits until the skill is active.
	ultimate->SetFillProgress.Execute(0.999f);
	const auto& panel = *Scenes::Current().FindObject("SkillUltimate")->FindInChildren<UltimatePanel>();
	EXPECT_EQ(panel.FillProgress->Color.a, 1);
	ultimate->SetFillProgress.Execute(1);
	EXPECT_EQ(panel.FillProgress->Color.a, 0);
	EXPECT_THAT(Seen(), Not(HasSubstr("Flame")));
	ultimate->IsActive.Set(true);
	EXPECT_THAT(Seen(), HasSubstr("Flame"));
	Run.Frames(40);

	auto improvement = std::make_shared<SkillImprovementViewModel>();
	improvement->Icon = SpriteAssetId("Icon_KorvexWebStrike");
	evade->ImprovementModel.Set(improvement);
	EXPECT_THAT(Seen(), HasSubstr("[Icon_KorvexWebStrike]"));
	improvement->IsActive.Set(true);
	EXPECT_THAT(Seen(), HasSubstr("CircleAnim"));
	// The circle plays once and is gone after these frames, although the improvement stays active.
	Run.Frames(70);
	EXPECT_THAT(Seen(), Not(HasSubstr("CircleAnim")));

	auto reload = [&] {
		for (int i = 0; i < 100; ++i)
		{
			evade->SetCooldown.Execute(0.01f * static_cast<float>(i), 8);
			dash->SetCharges.Execute(0.5f, 3);
			Run.Frames(1);
		}
	};
	// The first round is not counted, as first uses may take memory that later ones find ready.
	// The second must do the same work without any.
	reload();
	CountAllocations();
	reload();
	EXPECT_EQ(CountAllocations(), 0);
}

TEST_F(InputPopupTest, TheHeroSenseCallsForAttentionButShakesThePhoneOnlyTwice)
{
	int shakes = 0;
	// Declared after the counter it refers to, so it is destroyed first and can't reach a counter
	// that is gone.
	Subscription shake = Popup->PlayHaptic.Subscribe([&] { ++shakes; });
	Popup->SetHeroSenseButtonVisibility.Execute(true);
	Popup->IsHeroSenseButtonActive.Set(true);
	Popup->IsHeroSenseButtonAnimationPlayed.Set(true);
	Run.Frames(250);
	EXPECT_EQ(shakes, 2);
	// Switching the animation off adds no shake but lets the next start have its two again: 2 + 2
	// = 4.
	Popup->IsHeroSenseButtonAnimationPlayed.Set(false);
	Run.Frames(100);
	EXPECT_EQ(shakes, 2);
	Popup->IsHeroSenseButtonAnimationPlayed.Set(true);
	Run.Frames(250);
	EXPECT_EQ(shakes, 4);
}

/*
 * Plays notifications from their view models frame by frame and measures when the views report
 * that they are done. A test takes the view for its model from the factory, fills in the model's
 * values and executes its show command. From then on time passes only by Run.Frames, directly or
 * through SecondsUntil, so a measured time has to be added to the frames run before it.
 */
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/localisation/Localization.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/notifications/DistrictProgressionExperienceNotificationView.h"
#include "ui/notifications/ProgressBarNotificationView.h"
#include "ui/notifications/TextNotificationView.h"
#include "ui/views/INotificationViewFactory.h"

using namespace rooftop;

namespace {

struct NotificationViewsTest : PopupFixture
{
	NotificationViewsTest()
	{
		Run.Start();
		Run.Frames(1);
	}

	template<class View>
	View& Take(const std::shared_ptr<typename View::Model>& model)
	{
		// Throws std::bad_cast if the factory answers with another kind of view.
		return dynamic_cast<View&>(Views.Get(model));
	}

	// Until the command is told, in hundredths; 10 at most.
	float SecondsUntil(ActionCommand& told)
	{
		// Only what is told from here on counts. Told in the 220th frame, the command gives 2.2; a
		// result of 10 means that it was not told at all.
		bool isTold = false;
		Subscription listening = told.Subscribe([&] { isTold = true; });
		int hundredths = 0;
		for (; !isTold && hundredths < 1000; ++hundredths)
			Run.Frames(1, 0.01f);
		return static_cast<float>(hundredths) / 100;
	}

	INotificationViewFactory& Views = Run.Services().Resolve<INotificationViewFactory>();
};

} // namespace

TEST_F(NotificationViewsTest, ATextStaysForTwoAndAHalfSeconds)
{
	auto notice = std::make_shared<TextNotificationViewModel>();
	auto& view = Take<TextNotificationView>(notice);
	notice->MainColor = {1, 0, 0, 1};
	notice->TextColor = {0, 0, 1, 1};
	notice->MissionIcon = SpriteAssetId("Icon_Portal");
	notice->NotificationLabel = LocalizationId("Notification/PortalOpened");
	notice->ShowNotification.Execute();
	// The contents are set at once, but nothing can be seen before a frame has passed.
	EXPECT_EQ(view.CanvasGroup->Opacity, 0);
	EXPECT_EQ(view.MissionIcon->Sprite, SpriteAssetId("Icon_Portal"));
	EXPECT_EQ(view.ColoredTexts[0]->Text, "A portal has opened");
	EXPECT_EQ(view.ColoredTexts[0]->Color, notice->TextColor);
	EXPECT_EQ(view.ColoredImages[0]->Color, notice->MainColor);
	Run.Frames(30, 0.01f);
	EXPECT_EQ(view.CanvasGroup->Opacity, 1);
	const Vector3 middle = view.Object().Position();
	EXPECT_EQ(EventSystem::Current().FindAt({middle.x - 480, middle.y}), &view.Object()) << "nobody taps what it covers";
	// Together with the 0.3 seconds run above this makes the 2.5.
	EXPECT_NEAR(SecondsUntil(notice->NotificationHidden), 2.2f, 0.05f);

	notice->ShowNotification.Execute();
	Run.Frames(10);
	Views.Release(view);
	// The 10 is the limit of SecondsUntil: a view released halfway no longer reports its end.
	EXPECT_EQ(SecondsUntil(notice->NotificationHidden), 10) << "who takes the view back needs no further word";
}

TEST_F(NotificationViewsTest, ABarCountsOnToTheNewValue)
{
	auto notice = std::make_shared<ProgressBarNotificationViewModel>();
	auto& view = Take<ProgressBarNotificationView>(notice);
	notice->PreviousValue = 3;
	notice->CurrentValue = 7;
	notice->MaxValue = 10;
	// The fill takes the first and the last of these colours, red and blue; the green between them
	// is not expected anywhere.
	notice->SliderFillGradient.ColorKeys = {{0, {1, 0, 0, 1}}, {0.5f, {0, 1, 0, 1}}, {1, {0, 0, 1, 1}}};
	notice->ShowNotification.Execute();
	EXPECT_EQ(view.ProgressText->Text, "3/10");
	EXPECT_EQ(view.Slider->Value(), 3);
	EXPECT_EQ(view.SliderFill->Color, (Color{1, 0, 0, 1}));
	EXPECT_EQ(view.SliderFill->SecondColor, (Color{0, 0, 1, 1}));
	// The counting is over within these 1.2 seconds; with the 2.2 below the whole notice lasts
	// about 3.4.
	Run.Frames(120, 0.01f);
	EXPECT_EQ(view.ProgressText->Text, "7/10");
	EXPECT_EQ(view.Slider->Value(), 7);
	EXPECT_NEAR(SecondsUntil(notice->NotificationHidden), 2.2f, 0.05f);
}

TEST_F(NotificationViewsTest, ExperienceFillsLevelAfterLevel)
{
	auto gain = std::make_shared<DistrictProgressionExperienceNotificationViewModel>();
	auto& view = Take<DistrictProgressionExperienceNotificationView>(gain);
	// One stretch within a level: the bar runs from start to end out of full. A gain that crosses
	// into the next level takes two of these, with the level-up between them.
	auto show = [&](int start, int end, int full) {
		gain->CurrentLevelExperience.Set(start);
		gain->CurrentLevelExperienceGained.Set(end);
		gain->ExperienceForNextLevel.Set(full);
		gain->ShowNotification.Execute();
	};
	auto& title = *view.Object().FindChild("TitleLocale")->Find<Label>();
	EXPECT_EQ(title.Text, "");
	gain->TitleKey.Set(LocalizationId("District/Chinatown"));
	EXPECT_EQ(title.Text, "Progress: Chinatown");
	Localization::Current().SetCurrentLanguage("French");
	gain->ChangeLocalization.Execute();
	EXPECT_EQ(title.Text, "Progression\u00A0: Quartier chinois");

	gain->CurrentLevel.Set(4);
	gain->TotalExperienceGained.Set(150);
	const float rest = view.ExperienceWrapper->Object().LocalPosition().y;
	show(80, 100, 100);
	EXPECT_EQ(view.CurrentLevel->Letters(), "4 lvl");
	EXPECT_EQ(view.ExperienceText->Text, "+ 150");
	EXPECT_EQ(view.CurrentExperience->Text, "80/100");
	// Appearing takes about 0.5 of these 1.7 seconds, as the second stretch, with the view already
	// there, needs only 1.2.
	EXPECT_NEAR(SecondsUntil(gain->ShowProgressionAnimationCompleted), 1.7f, 0.05f);
	EXPECT_EQ(view.CurrentExperience->Text, "100/100");
	EXPECT_NEAR(view.ExperienceWrapper->Object().LocalPosition().y, rest - 50, 0.01f);

	gain->ShowLevelUpAnimation.Execute(5);
	EXPECT_NEAR(SecondsUntil(gain->ShowLevelUpAnimationCompleted), 0.4f, 0.05f);
	EXPECT_EQ(view.CurrentLevel->Letters(), "5 lvl");
	EXPECT_EQ(view.ExperienceProgress->Value(), 0);
	EXPECT_EQ(view.SliderFill->Color.a, 1);

	show(0, 130, 200);
	EXPECT_NEAR(SecondsUntil(gain->ShowProgressionAnimationCompleted), 1.2f, 0.05f) << "it is on the screen already";
	gain->HideNotification.Execute();
	EXPECT_NEAR(SecondsUntil(gain->NotificationHidden), 0.5f, 0.05f);
	EXPECT_FALSE(view.Object().IsActive());
	// The wrapper stood 50 lower while the notice was shown. It has to be back at rest, or the
	// next use would start from the wrong place.
	EXPECT_NEAR(view.ExperienceWrapper->Object().LocalPosition().y, rest, 0.01f);

	show(0, 10, 200);
	Run.Frames(60);
	Views.Release(view);
	EXPECT_NEAR(view.ExperienceWrapper->Object().LocalPosition().y, rest, 0.01f) << "cut short";
	// The result is dropped: the test counts on the factory handing out the released view again
	// and goes on reading the old reference.
	Take<DistrictProgressionExperienceNotificationView>(gain);
	show(0, 10, 200);
	EXPECT_EQ(view.CanvasGroup->Opacity, 0) << "the next one appears anew";
}

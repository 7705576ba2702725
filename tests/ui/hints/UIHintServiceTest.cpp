/*
 * Shows hints through the service and lets frames pass to see them rise, fade and go. Both tests
 * read the labels under HintParent, so one left from before would be counted or found too.
 */
#include "ui/hints/UIHintService.h"

#include "base/container/Container.h"
#include "base/ids/LocalizationId.h"
#include "engine/canvas/Label.h"
#include "engine/frame/FrameLoop.h"
#include "engine/localisation/Localization.h"
#include "tests/ui/popups/PopupFixture.h"

using namespace rooftop;

struct UIHintServiceTest : PopupFixture
{
	int Count() const { return Hints.HintParent->ChildCount() - 1; } // but for the place of cash

	UIHintService& Hints = Run.Services().Resolve<UIHintService>();
};

TEST_F(UIHintServiceTest, HintsRiseAndVanishAlsoInAPause)
{
	FrameLoop::Current().Time().SetTimeScale(0);
	Hints.ShowDefault({400, 200, 0}, LocalizationId("NewFeature/Look"));
	Hints.ShowCash(250);
	ASSERT_EQ(Count(), 2);
	const Ref<Label> hint = Hints.HintParent->FindInChildren<Label>();
	EXPECT_EQ(hint->Object().Position(), Vector3(400, 200, 0));
	// After 2.5 seconds one of the two is left, and after 1.7 more, 4.2 in all, none.
	Run.Frames(25, 0.1f);
	EXPECT_EQ(Count(), 1);
	EXPECT_GT(hint->Object().Position().y, 205);
	EXPECT_LT(hint->Color.a, 1);
	Run.Frames(17, 0.1f);
	EXPECT_EQ(Count(), 0);
}

TEST_F(UIHintServiceTest, AHintBesideTheEdgeCanBeReadInEveryLanguage)
{
	for (const char* language : {"English", "French", "Indonesian", "Portuguese", "Russian", "Spanish"})
		for (const char* text : {"ui_hint_message/ADIsLoading", "ui_hint_message/NetworkError", "ui_hint_message/NoAds"})
		{
			Localization::Current().SetCurrentLanguage(language);
			Hints.ShowDefault({30, 200, 0}, LocalizationId(text));
			const Label& hint = *Hints.HintParent->FindInChildren<Label>();
			EXPECT_EQ(hint.CountLettersInSight(), CountLetters(hint.Letters())) << hint.Text;
			// Asked for at 30, the label is moved in to 300.
			EXPECT_EQ(hint.Object().Position().x, 300);
			// Five seconds outlast the 4.2 of the test above, so the next search finds the new
			// label.
			Run.Frames(50, 0.1f);
		}
}

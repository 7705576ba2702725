/*
 * Checks the rhythm of a conversation: a line is typed letter by letter, stays for a while, and
 * then the next action is requested. The fixture sets its own short texts and delays, counts the
 * requests and collects the chosen answers. Tests move time in steps of 0.05 seconds, so a press,
 * a change of language or hiding falls at a known point of the line.
 */
#include "ui/battle/talks/ConversationScreenView.h"

#include "engine/canvas/LocalizedLabel.h"
#include "engine/localisation/Localization.h"
#include "engine/scene/Scenes.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/navigation/IWindowProvider.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

// A letter takes 0.1 seconds, a finished line stays for a second.
struct ConversationScreenTest : PopupFixture
{
	ConversationScreenTest()
	{
		// The greeting has a letter of more than one byte and a pair of tags, but just four
		// visible letters: H, é, y and the mark. Cutting it by bytes or inside a tag would show at
		// once.
		Localization::Current().SetTexts("English", {{LocalizationId("Varu"), "Varu"}, {LocalizationId("Greeting"), "Hé<b>y</b>!"},
			{LocalizationId("No"), "No"}});
		Localization::Current().SetTexts("French", {{LocalizationId("Greeting"), "Ça"}});
		Talk->TypingDelay.Set(0.1f);
		Talk->WaitingTime.Set(1);
		// Subscribed before the screen is shown, so no request can be missed.
		Listening.push_back(Talk->RequestNextAction.Subscribe([this] { ++Requests; }));
		Listening.push_back(Talk->ClickShortAnswerButton.Subscribe([this](int answer) { Answers.push_back(answer); }));
		Talk->Show.Execute();
	}

	void Say(const char* line) { Talk->ShowDialog.Execute({LocalizationId("Varu"), LocalizationId(line)}); }
	void Wait(float seconds) { Run.Frames(static_cast<int>(std::lround(seconds * 20)), 0.05f); }
	// Gives the letters visible so far without their tags, whereas the label's Text holds the
	// whole markup.
	std::string Read() const { return View.DialogMessageLabel->Letters(); }

	std::shared_ptr<ConversationScreenViewModel> Talk =
		Run.Services().Resolve<IWindowProvider>().GetScreen<ConversationScreenViewModel>();
	ConversationScreenView& View = Find<ConversationScreenView>();
	int Requests = 0;
	std::vector<int> Answers;
};

TEST_F(ConversationScreenTest, TypesWholeLettersThatNeverMove)
{
	Say("Greeting");
	EXPECT_EQ(Read(), "H");
	// Measured with one letter visible and again with three. Equal sizes mean that the whole line
	// is laid out from the start, so typed letters don't shift.
	const Vector2 size = View.DialogMessageLabel->PreferredSize();
	Wait(0.2f);
	EXPECT_EQ(Read(), "Héy");
	EXPECT_EQ(View.DialogMessageLabel->PreferredSize(), size);
	Wait(0.1f);
	EXPECT_EQ(View.DialogMessageLabel->Text, "Hé<b>y</b>!");
	// The line is complete after 0.3 seconds. A second later the request is just due, so the test
	// allows 0.2 more before it expects one.
	Wait(1);
	EXPECT_EQ(Requests, 0);
	Wait(0.2f);
	EXPECT_EQ(Requests, 1);

	// No text is set for this id, so the request follows without any typing or waiting: 1 + 1 = 2.
	Say("Nothing");
	EXPECT_EQ(Requests, 2) << "a line without words is over at once";
}

TEST_F(ConversationScreenTest, APressCompletesTheLineAndAnotherGoesOn)
{
	Say("Greeting");
	Tap(*View.SkipDialogButton);
	EXPECT_EQ(Read(), "Héy!");
	// Far longer than the usual second: a line completed by a press waits for another press
	// instead of going on by itself.
	Wait(3);
	EXPECT_EQ(Requests, 0);
	Tap(*View.SkipDialogButton);
	EXPECT_EQ(Requests, 1);
}

TEST_F(ConversationScreenTest, GoesOnInAnotherLanguage)
{
	Say("Greeting");
	Wait(0.2f);
	Localization::Current().SetCurrentLanguage("French");
	Talk->ChangeLocalization.Execute();
	// The new text stands there whole, with no frame in between, and is not typed again. Its
	// second of waiting still leads to exactly one request.
	EXPECT_EQ(Read(), "Ça");
	Wait(1.5f);
	EXPECT_EQ(Read(), "Ça");
	EXPECT_EQ(Requests, 1);
}

TEST_F(ConversationScreenTest, EndsWhenItIsHidden)
{
	Say("Greeting");
	Talk->Hide.Execute();
	// Typing and waiting would take about 1.3 seconds, so 3 are enough to reveal a line that went
	// on unseen.
	Wait(3);
	EXPECT_EQ(Requests, 0);
}

TEST_F(ConversationScreenTest, OffersAnswers)
{
	EXPECT_FALSE(View.ShortAnswers[1].Button->Object().IsActive());
	// The last argument is the button's index, and the same 1 comes back when it is pressed.
	Talk->SetShortAnswer.Execute({SpriteAssetId("Icon_Cash"), LocalizationId("No")}, 1);
	EXPECT_EQ(View.ShortAnswers[1].Label->Object().Find<Label>()->Text, "No");
	Tap(*View.ShortAnswers[1].Button);
	EXPECT_THAT(Answers, ElementsAre(1));
	EXPECT_EQ(Requests, 0) << "the touch ends at the button";

	Talk->HideAnswerButtons.Execute();
	Talk->HideDialog.Execute();
	EXPECT_FALSE(View.ShortAnswers[1].Button->Object().IsActive());
	EXPECT_FALSE(View.DialogMessageLabel->Object().IsActive());
}

TEST_F(ConversationScreenTest, TheLongestLineCanBeReadWithTheLongestAnswers)
{
	// Passes a change of language on to the screen, which otherwise keeps its old words while its
	// look is checked.
	Listening.push_back(
		Localization::Current().LanguageChanged.Subscribe([this] { Talk->ChangeLocalization.Execute(); }));
	Talk->ShowDialog.Execute({LongestText("Unit/*"), LongestText("Talk/*/*")});
	for (int answer = 0; answer < View.ShortAnswers.Count(); ++answer)
		Talk->SetShortAnswer.Execute({SpriteAssetId("Icon_Cash"), LongestText("Talk/*/*/Short")}, answer);
	EXPECT_THAT(FindFaultsOfLook(View.Object()), IsEmpty());
}

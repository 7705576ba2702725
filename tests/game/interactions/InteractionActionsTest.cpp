/*
 * Plays lists of interaction actions that write their words into a shared diary, and reads there
 * how far a list has come. Author fills the list, the tests hand it to InteractionActions with the
 * engine's services, and frames are run by hand to move the waits on.
 */
#include "base/container/Container.h"
#include "engine/Engine.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "game/interactions/InteractionActions.h"

using namespace rooftop;
using testing::ElementsAre;

namespace rooftop {

struct Diary
{
	std::vector<std::string> Lines;
};

struct Say final : IInteractionAction
{
	std::string Words;
	float Pause = 0;
	bool IsWrong = false;

	void Construct(Diary& diary) { _diary = &diary; }

	Flow<> Invoke(CancellationToken cancellation) override
	{
		// Written before the error or the wait, so the diary shows that an action began, not that
		// it finished.
		_diary->Lines.push_back(Words);
		if (IsWrong)
			throw InvalidOperationException("Hm?");
		// Without a pause the action ends in the same frame it began.
		if (Pause > 0)
			co_await Delay(Pause, cancellation);
	}

	DESCRIBED(Say)

private:
	Diary* _diary = nullptr;
};
DESCRIBE_DERIVED(Say, IInteractionAction, Words, Pause, IsWrong)

} // namespace rooftop

namespace {

struct InteractionActionsTest : testing::Test
{
	InteractionActionsTest() { Run.Services().BindInstance(Heard); }

	void Author(std::string words, float pause, bool isWrong = false)
	{
		Owned<Say> say = Make<Say>();
		say->Words = std::move(words);
		say->Pause = pause;
		say->IsWrong = isWrong;
		Authored.Add(std::move(say));
	}

	Engine Run;
	Diary Heard;
	List<Owned<IInteractionAction>> Authored = Empty;
	CancellationSource Cancellation;
	Flows Talk;
};

} // namespace

TEST_F(InteractionActionsTest, PlayOneAfterTheOtherUntilTheyAreCancelled)
{
	Author("Hello!", 0.1f);
	Author("Nice evening.", 0);
	Author("Well...", 1);
	Author("Bye.", 0);
	const InteractionActions actions(Authored, Run.Services());
	Task<> talk = Talk.Start(actions.Play(Cancellation.Token()));
	// One frame of 0.01 leaves the first pause of 0.1 running. Twenty more make 0.21, enough to
	// reach the third action, whose pause of 1 is then cancelled.
	Run.Frames(1, 0.01f);
	EXPECT_THAT(Heard.Lines, ElementsAre("Hello!"));
	Run.Frames(20, 0.01f);
	EXPECT_THAT(Heard.Lines, ElementsAre("Hello!", "Nice evening.", "Well..."));
	Cancellation.Cancel();
	Run.Frames(1);
	// Cancelling is a normal end, not a failure, and "Bye." is never said.
	EXPECT_EQ(talk.Status(), TaskStatus::Succeeded);
	EXPECT_EQ(Heard.Lines.size(), 3u);
}

TEST_F(InteractionActionsTest, AListThatTakesNoTimeRepeatsOnceAFrame)
{
	Author("Hm.", 0);
	const InteractionActions idle(Authored, Run.Services());
	Task<> loop = Talk.Start(idle.Loop(Cancellation.Token()));
	Run.Frames(3);
	// One line at the start and one for each of the three frames.
	EXPECT_EQ(Heard.Lines.size(), 4u);
	Cancellation.Cancel();
	Run.Frames(2);
	EXPECT_EQ(loop.Status(), TaskStatus::Succeeded);
	EXPECT_FALSE(Talk.Start(InteractionActions().Loop({})).IsPending()) << "an empty one ends at once";
}

TEST_F(InteractionActionsTest, AnErrorEndsTheList)
{
	Author("What?", 0, true);
	Author("Never mind.", 0);
	const InteractionActions actions(Authored, Run.Services());
	bool failed = false;
	auto play = [](const InteractionActions& actions, bool& failed) -> Flow<> {
		try
		{
			const CancellationToken never;
			co_await actions.Play(never);
		}
		catch (const InvalidOperationException&)
		{
			failed = true;
		}
	};
	Talk.Start(play(actions, failed));
	// No frame is run: the error reaches the waiting flow at once.
	EXPECT_TRUE(failed);
	EXPECT_THAT(Heard.Lines, ElementsAre("What?"));
}

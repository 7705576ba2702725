/*
 * Checks the order, the lifetime and the identity of a command's listeners. Listeners append what
 * they hear to one shared list, and the fixture's Execute empties that list, runs the command and
 * returns a copy. A listener's Then hook lets a test change the command in the middle of a round.
 * The button types at the end test how a listener is recognized when it is removed.
 */
#include "ui/core/NotifyCommand.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

std::vector<std::string> heard;

struct Mediator
{
	std::string Name;
	// Runs once: it is emptied before it is called, so it may execute the same command again
	// without endless recursion.
	std::function<void()> Then;

	void OnMove(int places)
	{
		heard.push_back(Name + " " + std::to_string(places));
		if (Then)
			std::exchange(Then, nullptr)();
	}
};

// Something that is destroyed at the end of a frame.
struct Skill : Referable, Mediator
{
	// Declared anew so that &Skill::OnMove is a member of Skill; the inherited one would have the
	// type of a Mediator member and show nothing of Referable.
	void OnMove(int places) { Mediator::OnMove(places); }
};

class NotifyCommandTest : public testing::Test
{
protected:
	NotifyCommandTest() { heard.clear(); }

	std::vector<std::string> Execute(int places)
	{
		heard.clear();
		_move.Execute(places);
		return heard;
	}

	NotifyCommand<int> _move;
	Mediator _a{"a", {}};
	Mediator _b{"b", {}};
	Mediator _c{"c", {}};
};

} // namespace

TEST_F(NotifyCommandTest, CallsEachListenerOnceInOrder)
{
	EXPECT_THAT(Execute(1), ElementsAre());

	_move.AddListener<&Mediator::OnMove>(&_a);
	_move.AddListener<&Mediator::OnMove>(&_b);
	EXPECT_THAT(Execute(1), ElementsAre("a 1", "b 1"));

	_move.AddListener<&Mediator::OnMove>(&_a);
	EXPECT_THAT(Execute(2), ElementsAre("b 2", "a 2")) << "who comes again moves to the end";

	_move.RemoveListener<&Mediator::OnMove>(&_b);
	_move.RemoveListener<&Mediator::OnMove>(&_b);
	_move.RemoveListener<&Mediator::OnMove>(&_c);
	EXPECT_THAT(Execute(3), ElementsAre("a 3"));
}

TEST_F(NotifyCommandTest, RunsTheListThatItStartedWith)
{
	_move.AddListener<&Mediator::OnMove>(&_a);
	_move.AddListener<&Mediator::OnMove>(&_b);
	// The outer round keeps its list: b still hears 1 although removed, and c doesn't. The nested
	// round already uses the new list, which gives a 2, c 2 before b 1.
	_a.Then = [&] {
		_move.RemoveListener<&Mediator::OnMove>(&_b);
		_move.AddListener<&Mediator::OnMove>(&_c);
		_move.Execute(2);
	};
	EXPECT_THAT(Execute(1), ElementsAre("a 1", "a 2", "c 2", "b 1"));
	EXPECT_THAT(Execute(3), ElementsAre("a 3", "c 3"));
}

TEST_F(NotifyCommandTest, DoesNotReachWhatIsGone)
{
	Skill skill;
	skill.Name = "skill";
	_move.AddListener<&Mediator::OnMove>(&_a);
	_move.AddListener<&Skill::OnMove>(&skill);
	Subscription last = _move.Subscribe([](int) { heard.push_back("last"); });
	EXPECT_THAT(Execute(1), ElementsAre("a 1", "skill 1", "last"));

	// Unlike a listener that was merely removed, one that is gone or whose subscription has ended
	// is skipped even in the running round.
	_a.Then = [&] {
		skill.MarkGone();
		_move.RemoveListener<&Skill::OnMove>(&skill);
		last.End();
	};
	EXPECT_THAT(Execute(2), ElementsAre("a 2"));
}

TEST_F(NotifyCommandTest, AnErrorReachesTheCallerAndSkipsThoseBehind)
{
	_move.AddListener<&Mediator::OnMove>(&_a);
	_move.AddListener<&Mediator::OnMove>(&_b);
	_a.Then = [] { throw std::runtime_error("broken"); };
	EXPECT_THROW(Execute(1), std::runtime_error);
	// Execute threw before it could return its copy, so the shared list is read directly.
	EXPECT_THAT(heard, ElementsAre("a 1"));
	EXPECT_THAT(Execute(2), ElementsAre("a 2", "b 2"));
}

namespace {

// Two operations that a linker may merge into one function, and a virtual one.
struct Button
{
	virtual ~Button() = default;
	virtual void Press() { ++Pressed; }
	void Show() { ++Count; }
	void Hide() { ++Count; }

	int Pressed = 0;
	int Count = 0;
};

struct Screen
{
	virtual ~Screen() = default;
	int Width = 100;
};

// Button is the second base, so its part usually lies at another address than the whole object.
// Listen registers through PlayButton, while the test removes through Button.
struct PlayButton : Screen, Button
{
	void Press() override { Pressed += 10; }
	void Listen(NotifyCommand<int>& command) { command.AddListener<&Button::Show>(this); }
};

} // namespace

TEST_F(NotifyCommandTest, KnowsAListenerByItsObjectAndOperation)
{
	PlayButton button;
	button.Listen(_move);
	_move.AddListener<&Button::Press>(&button);

	// Hide was never added. Even if it shares its address with Show, removing it must leave Show
	// in place.
	_move.RemoveListener<&Button::Hide>(&button);
	_move.Execute(1);
	EXPECT_EQ(button.Count, 1);
	EXPECT_EQ(button.Pressed, 10);

	Button& base = button;
	_move.RemoveListener<&Button::Show>(&base);
	_move.Execute(1);
	EXPECT_EQ(button.Count, 1);
	EXPECT_EQ(button.Pressed, 20);
}

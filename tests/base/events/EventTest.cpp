/*
 * Checks the rules by which an Event calls its handlers: the order of subscription, changes made
 * during a raise, errors, and the event's own death. Subscribe returns a Subscription that keeps
 * its handler subscribed only while it lives, so the tests hold them in variables. Handlers note
 * their calls in a Diary or a counter that the checks then read.
 */
#include "base/events/Event.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct Unit
{
	int Level = 1;
};

struct Diary
{
	std::vector<std::string> Lines;
	auto Write(const char* line)
	{
		// Takes no arguments, yet may listen to an event that has some. It holds this, so the
		// Diary must outlive the subscription.
		return [this, line] { Lines.push_back(line); };
	}
};

} // namespace

TEST(Event, ReachesItsListenersInOrderOfSubscription)
{
	Event<Unit&, int> onHit;
	Diary diary;
	Unit unit;
	auto first = onHit.Subscribe([](Unit& hit, int levels) { hit.Level += levels; });
	auto second = onHit.Subscribe(diary.Write("without the arguments"));

	onHit.Raise(unit, 2);
	EXPECT_EQ(unit.Level, 3);

	first.End();
	onHit.Raise(unit, 2);
	EXPECT_EQ(unit.Level, 3);
	EXPECT_EQ(diary.Lines.size(), 2u);
}

TEST(Event, ASubscriptionEndsWithItsOwnerAndMayOutliveTheEvent)
{
	Subscription kept;
	auto owned = std::make_shared<int>(0);
	{
		Event<> event;
		{
			Subscription forAWhile = event.Subscribe([owned] { ++*owned; });
			event.Raise();
		}
		event.Raise();
		EXPECT_EQ(*owned, 1);
		EXPECT_EQ(owned.use_count(), 1);

		kept = event.Subscribe([owned] { ++*owned; });
		// Assigning ends the former subscription, so the next raise adds only 10: 1 + 10 = 11, not
		// 12.
		kept = event.Subscribe([owned] { *owned += 10; });
		event.Raise();
		EXPECT_EQ(*owned, 11);
	}
	EXPECT_EQ(owned.use_count(), 1);
	// The event is already gone here, and neither this End nor the second one may mind.
	kept.End();
	kept.End();
}

TEST(Event, AHandlerKeepsWhatItChangesInItself)
{
	Event<> event;
	static int seen = 0;
	auto counting = event.Subscribe([count = 0L]() mutable { seen = static_cast<int>(++count); });
	event.Raise();
	event.Raise();
	EXPECT_EQ(seen, 2);
}

// Those hear a raise who were subscribed when it began and still are.
TEST(Event, ChangesWhileItIsRaisedCountFromTheNextRaise)
{
	Event<> event;
	Diary diary;
	Subscription late;
	Subscription last;
	auto first = event.Subscribe([&] {
		diary.Lines.push_back("first");
		last.End();
		late = event.Subscribe(diary.Write("late"));
	});
	auto middle = event.Subscribe(diary.Write("middle"));
	last = event.Subscribe(diary.Write("last"));

	event.Raise();
	// The first handler ended last before its turn came, and late joined after the raise had
	// begun, so neither is heard.
	EXPECT_THAT(diary.Lines, ElementsAre("first", "middle"));

	diary.Lines.clear();
	first.End();
	event.Raise();
	EXPECT_THAT(diary.Lines, ElementsAre("middle", "late"));
}

TEST(Event, ARaiseInsideARaiseReachesThoseWhoCameInBetween)
{
	Event<int> event;
	Diary diary;
	Subscription late;
	auto first = event.Subscribe([&](int depth) {
		if (depth > 0)
			return;
		late = event.Subscribe([&](int heard) { diary.Lines.push_back("late " + std::to_string(heard)); });
		event.Raise(1);
	});
	auto last = event.Subscribe([&](int heard) { diary.Lines.push_back("last " + std::to_string(heard)); });
	event.Raise(0);
	// The inner raise finishes inside the first handler, so both others hear 1 before last hears
	// the outer 0. The outer raise skips late, which joined after it began.
	EXPECT_THAT(diary.Lines, ElementsAre("last 1", "late 1", "last 0"));
}

TEST(Event, AnErrorReachesTheRaiserAndSkipsTheHandlersBehind)
{
	Event<> event;
	Diary diary;
	auto before = event.Subscribe(diary.Write("before"));
	Subscription failing = event.Subscribe([&] {
		// Ends itself before it throws, so the second raise gets past it and reaches behind.
		failing.End();
		throw std::runtime_error("broken");
	});
	auto behind = event.Subscribe(diary.Write("behind"));

	EXPECT_THROW(event.Raise(), std::runtime_error);
	EXPECT_THAT(diary.Lines, ElementsAre("before"));
	event.Raise();
	EXPECT_THAT(diary.Lines, ElementsAre("before", "before", "behind"));
}

TEST(Event, MayDieInsideItsOwnHandler)
{
	auto event = std::make_unique<Event<int>>();
	auto owned = std::make_shared<int>(0);
	int heard = 0;
	auto first = event->Subscribe([&, owned](int value) {
		event.reset();
		*owned = value; // the handler itself still stands
	});
	auto second = event->Subscribe([&] { ++heard; });

	event->Raise(7);
	EXPECT_EQ(*owned, 7);
	EXPECT_EQ(heard, 0);
	EXPECT_EQ(owned.use_count(), 1);
}

// A handler may own the last reference to something that listens to the same event.
TEST(Event, AHandlerMayOwnOtherSubscriptionsToTheSameEvent)
{
	Event<> event;
	int heard = 0;
	auto inner = std::make_shared<Subscription>(event.Subscribe([&] { ++heard; }));
	auto outer = event.Subscribe([inner, &heard] { ++heard; });
	// Now only the outer handler's capture owns the inner subscription, so ending outer destroys
	// that handler and thereby ends inner as well.
	inner.reset();
	event.Raise();
	EXPECT_EQ(heard, 2);
	outer.End();
	event.Raise();
	EXPECT_EQ(heard, 2);
}

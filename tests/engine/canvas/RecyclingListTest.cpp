/*
 * Checks a list that shows many items through a few slots. Heroes makes the slots, writes an
 * item's number into its slot's label and records drags and clicks, so the tests read from the
 * labels which items are shown. Reset sets the number of items, ScrollTo or a drag moves them, and
 * the frames that follow bring the list to rest with an item in the middle.
 */
#include "tests/engine/canvas/CanvasTest.h"

#include "engine/canvas/Label.h"
#include "engine/canvas/RecyclingList.h"

using namespace rooftop;

namespace {

class Heroes : public RecyclingList
{
public:
	int MadeCount = 0;
	int ClickCount = 0;
	bool Refuses = false;
	std::vector<std::string> Drags;

	DESCRIBED(Heroes)

protected:
	SceneObject& MakeSlot(int) override
	{
		++MadeCount;
		SceneObject& slot = Scenes::Current().Create("Slot", &Content->Object());
		slot.Add<Rectangle>().SetSizeDelta({100, 100});
		slot.Add<Label>();
		return slot;
	}
	void FillSlot(SceneObject& slot, int item) override { slot.Find<Label>()->SetNumber(item); }
	void Click(const Pointer&) override { ++ClickCount; }
	bool BeginDrag() override
	{
		Drags.push_back("begin");
		// The base is asked first, so its part of the beginning runs even when this refuses the
		// drag.
		return RecyclingList::BeginDrag() && !Refuses;
	}
	void EndDrag() override { Drags.push_back("end"); }
};

// A window of 300 units onto items of 100.
struct RecyclingListTest : CanvasTest
{
	RecyclingListTest() : List(AddTouchable<Heroes>("Heroes", &Hud->Object(), {100, 300}))
	{
		// MakeSlot hangs the slots under Content, so it has to be there before the list makes any.
		List.Content = Add<Image>("Content", &List.Object(), {100, 100}).Area();
		List.IsHorizontal = false;
		List.Initialize();
	}

	std::string Seen() const
	{
		std::string seen;
		for (const RecyclingList::Slot& slot : List.Slots())
			seen += slot.Root->Find<Label>()->Text + " ";
		return seen;
	}

	// Only for a list with items: MiddleSlot is null on an empty one.
	int Middle() const { return List.MiddleSlot()->Item; }

	void Settle()
	{
		for (int i = 0; i < 100; ++i)
			Frame();
	}

	Heroes& List;
};

} // namespace

DESCRIBE_DERIVED(Heroes, RecyclingList)

TEST_F(RecyclingListTest, MakesOnlyTheSlotsThatAreSeen)
{
	List.Reset(1000);
	EXPECT_EQ(Seen(), "0 1 2 ");
	const Rectangle& first = *List.Slots()[0].Root->Find<Rectangle>();
	// The list's top is 150 units above its middle and the first item's middle 50 below that,
	// which leaves 100 units or 200 pixels.
	EXPECT_EQ(first.ToScreen({0, 0}), Vector2(800, 450 + 200)) << "from the top";

	List.ScrollTo(500);
	EXPECT_TRUE(List.IsScrolling());
	Settle();
	EXPECT_FALSE(List.IsScrolling());
	EXPECT_EQ(Seen(), "499 500 501 ");
	EXPECT_EQ(Middle(), 500);
	EXPECT_LE(List.MadeCount, 5);

	List.Reset(2);
	EXPECT_EQ(Seen(), "0 1 ");
	List.Reset(0);
	EXPECT_EQ(Seen(), "");
	EXPECT_EQ(List.MiddleSlot(), nullptr);
}

TEST_F(RecyclingListTest, AnEndlessOneGoesTheShortestWay)
{
	List.IsEndless = true;
	List.Reset(7);
	List.ScrollTo(0);
	Settle();
	EXPECT_EQ(Seen(), "6 0 1 ");
	// One step back from 0 is shorter than six ahead.
	List.ScrollTo(6);
	Frame();
	EXPECT_THAT(Seen(), testing::AnyOf("5 6 0 1 ", "5 6 0 ", "6 0 1 "));
	Settle();
	EXPECT_EQ(Seen(), "5 6 0 ");
}

TEST_F(RecyclingListTest, SettlesWithAnItemInTheMiddleAfterADrag)
{
	List.Padding = 100; // the first and the last can stand in the middle
	List.Reset(5);
	EXPECT_EQ(Middle(), 0);
	// 70 of 100 units is nearer to item 1 than to item 0. With the padding, item 0 stands in the
	// middle at position 0 and item 1 at 100.
	Slide({{800, 450}, {800, 500}, {800, 590}, {800, 590}}); // 70 units
	Lift();
	Settle();
	EXPECT_EQ(Middle(), 1);
	EXPECT_FLOAT_EQ(List.Position().y, 100);
	EXPECT_THAT(List.Drags, testing::ElementsAre("begin", "end"));
	EXPECT_EQ(List.ClickCount, 0);

	Slide({{800, 450}, {800, 455}});
	Lift();
	EXPECT_EQ(List.ClickCount, 1);
	EXPECT_EQ(List.Drags.size(), 2u);

	List.Refuses = true;
	Slide({{800, 450}, {800, 590}});
	Lift();
	EXPECT_FLOAT_EQ(List.Position().y, 100);
	EXPECT_EQ(List.Drags.size(), 4u) << "its end is told too";
	EXPECT_EQ(List.ClickCount, 1);
}

TEST_F(RecyclingListTest, ADragEndsOnceWithTheLastFinger)
{
	List.Reset(5);
	Input& input = Input::Current();
	// The number of the finger that leaves first; 3 - first is the other one.
	for (const int first : {1, 2})
	{
		List.Drags.clear();
		Slide({{800, 450}, {800, 500}});
		input.Touch(2, {800, 400});
		Frame();
		input.Lift(first);
		Frame();
		EXPECT_THAT(List.Drags, testing::ElementsAre("begin")) << "finger " << first << " left, the other one holds it";
		input.Lift(3 - first);
		Frame();
		EXPECT_THAT(List.Drags, testing::ElementsAre("begin", "end"));
	}
	EXPECT_EQ(List.ClickCount, 0);
}

TEST_F(RecyclingListTest, ADragEndsWithTheList)
{
	List.Reset(5);
	Slide({{800, 450}, {800, 500}});
	List.Object().SetActive(false);
	EXPECT_THAT(List.Drags, testing::ElementsAre("begin", "end"));
	Slide({{800, 550}});
	Lift();
	EXPECT_EQ(List.Drags.size(), 2u);
}

/*
 * Checks that layout groups place their children, that nested groups and size fitters agree within
 * one frame, and that a frame without changes allocates nothing. A layout runs when something it
 * depends on has changed, either with the frame or at once through Rebuild.
 */
#include "tests/engine/canvas/CanvasTest.h"

#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "tests/Allocations.h"

using namespace rooftop;

TEST_F(CanvasTest, RowsPutTheirShownChildrenInPlace)
{
	auto& row = Add<LayoutGroup>("Row", &Hud->Object(), {300, 50});
	row.Spacing = 10;
	for (const char* name : {"A", "B", "C"})
		Add<Image>(name, &row.Object(), {40, 20});
	Frame();
	// B gives up its place and its gap, so C stands at 250 + 40 + 10 = 300 and the row wants 40 +
	// 10 + 40 = 90.
	row.Object().FindChild("B")->SetActive(false);
	Frame();
	EXPECT_EQ(Hud->Print(), "Hud (0, 0) 800 x 450\n\tRow (250, 200) 300 x 50\n\t\tA (250, 230) 40 x 20\n\t\tC (300, 230) 40 x 20\n");
	EXPECT_EQ(row.PreferredSize(), Vector2(90, 20));
}

TEST_F(CanvasTest, LayoutsInsideEachOtherSettleInOneFrame)
{
	SceneObject* around = &Hud->Object();
	for (const char* name : {"Outer", "Middle", "Inner"})
	{
		around = &Add<LayoutGroup>(name, around, {10, 10}).Object();
		around->Add<SizeFitter>().FitsWidth = true;
	}
	auto& label = Add<Label>("Name", around, {10, 10});
	label.Object().Add<SizeFitter>().FitsWidth = true;
	label.FontSize = 20;
	// Six letters of 10 units; the tags take no width.
	label.Text = "<b>Korvex</b>";
	Frame();
	const Rectangle& outer = *Hud->Object().FindChild("Outer")->Find<Rectangle>();
	EXPECT_EQ(outer.Size(), Vector2(60, 10));

	label.Text = "Varu";
	Hud->Object().FindChild("Outer")->Find<LayoutGroup>()->Rebuild();
	EXPECT_EQ(outer.Size(), Vector2(40, 10)) << "without waiting for the frame's end";
}

TEST_F(CanvasTest, NothingIsLaidOutOrAllocatedWhileNothingChanges)
{
	Label* label = nullptr;
	for (int i = 0; i < 30; ++i)
	{
		auto& row = Add<LayoutGroup>("Row", &Hud->Object(), {300, 50});
		for (int j = 0; j < 5; ++j)
		{
			label = &Add<Label>("Item", &row.Object(), {40, 20});
			// Too long for the buffer inside a usual std::string, so a copy made in a quiet frame
			// would show as an allocation.
			label->Text = "A text that is longer than a short one";
			label->Object().Add<SizeFitter>().FitsWidth = true;
		}
	}
	Frame();
	label->Area().SetPosition({1, 2});
	CountAllocations();
	Frame();
	EXPECT_EQ(CountAllocations(), 0);
	EXPECT_EQ(label->Area().Position(), Vector2(1, 2)) << "nobody put it back";

	label->Object().Parent()->Find<LayoutGroup>()->Spacing = 5;
	Frame();
	EXPECT_NE(label->Area().Position(), Vector2(1, 2));
}

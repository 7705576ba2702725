/*
 * Fills a canvas with 30 views of nested layout groups and times frames in which nothing, one text
 * or the screen's size changes, and then a search for what lies under a point. The measurements
 * run on the same canvas one after the other, so a later one starts from what the earlier ones
 * left.
 */
#include "base/Context.h"
#include "bench/Bench.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;

namespace {

template<class T>
T& Add(SceneObject& parent, Vector2 size)
{
	SceneObject& object = Scenes::Current().Create("part", &parent);
	object.Add<Rectangle>().SetSizeDelta(size);
	return object.Add<T>();
}

// A window of 8 rows, each with a picture, a fitted text and a button.
void AddView(SceneObject& canvas)
{
	auto& column = Add<LayoutGroup>(canvas, {600, 400});
	column.IsVertical = true;
	for (int i = 0; i < 8; ++i)
	{
		auto& row = Add<LayoutGroup>(column.Object(), {600, 50});
		Add<Image>(row.Object(), {50, 50});
		auto& label = Add<Label>(row.Object(), {200, 50});
		label.Text = "<b>Korvex</b> is ready for a walk";
		// SceneObject's own Add puts the fitter on the label's object; the free Add above would
		// make a child of it.
		label.Object().Add<SizeFitter>().FitsWidth = true;
		Add<Button>(row.Object(), {100, 50}).Object().Add<Image>();
	}
}

} // namespace

BENCH(Canvas)
{
	Context fresh;
	FrameLoop& frame = FrameLoop::Current();
	SceneObject& canvas = Scenes::Current().Create("canvas");
	canvas.Add<Rectangle>();
	canvas.Add<Canvas>();
	for (int i = 0; i < 30; ++i)
		AddView(canvas);
	// The first layout of the new parts happens here, outside the measurements.
	frame.RunFrame(0.01f);

	Measure("a frame with 30 open views in which nothing changes", [&] { frame.RunFrame(0.01f); });

	auto& text = *canvas.FindInChildren<Label>();
	int number = 0;
	Measure("the same with a text that grows and shrinks in a row", [&] {
		// Odd calls show 1 and even calls 1,000,000, so the fitted width differs from the frame
		// before and the row has to be laid out again.
		text.SetNumber(++number % 2 ? 1 : 1'000'000);
		frame.RunFrame(0.01f);
	});

	int width = 2400;
	Measure("the same with a screen that turns", [&] {
		// Swaps the sides, as 2400 + 1080 = 3480: the first call gives 1080 by 2400, the second
		// 2400 by 1080.
		width = 3480 - width;
		Screen::Current().Width = width;
		Screen::Current().Height = 3480 - width;
		frame.RunFrame(0.01f);
	});
	Measure("find what a finger touches among 30 views",
		[&] { Keep(EventSystem::Current().FindAt({1200, 540})); });
}

/*
 * Fits a top canvas to the screen and describes its visible tree as text. FollowScreen runs on
 * creation, on enabling and at each late update, and does its work only when something differs.
 * Print walks the objects depth first, writing each line before it is known whether the object
 * shows anything, and takes back what turns out to be invisible. Canvases in the world or inside
 * another canvas keep their authored size and aren't added to the EventSystem.
 */
#include "engine/canvas/Canvas.h"

#include "base/text/Format.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/SegmentedBar.h"
#include "engine/canvas/Slider.h"
#include "engine/rendering/Screen.h"

#include <cmath>

namespace rooftop {

DESCRIBE_DERIVED(Canvas, Component, ReferenceHeight, IsInWorld, OverridesSorting, SortingOrder)

namespace {

int Rounded(float value) { return static_cast<int>(std::lround(value)); }

bool IsSeen(const Graphic& graphic)
{
	// A label without text draws nothing, so it doesn't count as seen, whatever its color.
	const auto* label = dynamic_cast<const Label*>(&graphic);
	return graphic.IsEnabled() && graphic.Color.a > 0 && !(label && label->Text.empty());
}

// Answers whether there is anything to be seen. What shows nothing isn't told.
bool PrintObject(const SceneObject& object, const Rectangle& canvas, int depth, std::string& text)
{
	// An inactive object or a group at opacity 0 hides its whole subtree, so the children aren't
	// visited.
	const CanvasGroup* group = object.Find<CanvasGroup>();
	if (!object.IsActive() || (group && group->Opacity <= 0))
		return false;
	// Remembers where this object's text begins, so that it can be cut off again below.
	const std::size_t start = text.size();
	text.append(depth, '\t').append(object.Name());
	if (const Rectangle* rectangle = object.Find<Rectangle>())
	{
		Rect area = rectangle->Area();
		// The corner is converted to the canvas's space and then measured from the canvas's own
		// corner, so that nested rectangles share one origin.
		Vector2 corner = rectangle->ToOther({area.x, area.y}, canvas);
		Rect whole = canvas.Area();
		text += Format(" ({0}, {1}) {2} x {3}", Rounded(corner.x - whole.x), Rounded(corner.y - whole.y),
			Rounded(area.width), Rounded(area.height));
	}
	if (const Label* label = object.Find<Label>())
		text += Format(" \"{0}\"", label->Letters());
	if (const Image* image = object.Find<Image>(); image && !image->Sprite.IsMissingOrEmpty())
	{
		text += Format(" [{0}]", image->Sprite);
		if (image->FillAmount < 1)
			text += Format(" filled {0:0.00}", image->FillAmount);
	}
	if (const SegmentedBar* bar = object.Find<SegmentedBar>())
		text += Format(" {0:0.0} of {1:0}", bar->SegmentCount - bar->RemovedSegments, bar->SegmentCount);
	if (const Slider* slider = object.Find<Slider>())
		text += Format(" at {0:0.00}", slider->Value());
	if (group && group->Opacity < 1)
		text += Format(" opacity {0:0.00}", group->Opacity);
	text += '\n';

	const Graphic* graphic = object.Find<Graphic>();
	bool isSeen = graphic && IsSeen(*graphic);
	// The |= calls PrintObject for each child, also after one was seen; a || would skip the
	// remaining siblings.
	for (const SceneObject& child : object.Children())
		isSeen |= PrintObject(child, canvas, depth + 1, text);
	// Cuts the object's own line together with its children's. An object that draws nothing itself
	// keeps its line if something below it is seen.
	if (!isSeen)
		text.resize(start);
	return isSeen;
}

} // namespace

float Canvas::ScaleFactor() const
{
	// A screen 1080 high with a reference of 540 gives 2 pixels a unit.
	return ReferenceHeight > 0 ? static_cast<float>(Screen::Current().Height) / ReferenceHeight : 1;
}

Rectangle& Canvas::Area() const
{
	if (Rectangle* area = Object().Find<Rectangle>())
		return *area;
	throw InvalidOperationException(Object().Path() + " has no Rectangle.");
}

std::string Canvas::Print() const
{
	std::string text;
	PrintObject(Object(), Area(), 0, text);
	return text;
}

void Canvas::WhenEnabled()
{
	if (IsTop() && !IsInWorld)
		EventSystem::Current().Add(*this);
	FollowScreen();
}

void Canvas::WhenDisabled() { EventSystem::Current().Remove(*this); }

void Canvas::FollowScreen()
{
	if (!IsTop() || IsInWorld)
		return;
	const Screen& screen = Screen::Current();
	Vector2 pixels = {static_cast<float>(screen.Width), static_cast<float>(screen.Height)};
	Rectangle& area = Area();
	float scale = ScaleFactor();
	// The scale is compared too, so a changed ReferenceHeight refits the canvas on an unchanged
	// screen.
	if (pixels.x == _pixels.x && pixels.y == _pixels.y && scale == Object().LocalScale().x)
		return;
	_pixels = pixels;
	Object().SetLocalScale({scale, scale, scale});
	// The position is in pixels but the size in units: at 1920 x 1080, scale 2 and a pivot in the
	// middle, the position is (960, 540) and the size delta 960 x 540.
	area.SetPosition({area.Pivot.x * pixels.x, area.Pivot.y * pixels.y});
	area.SetSizeDelta(pixels / scale);
}

} // namespace rooftop

#include "engine/canvas/Canvas.h"

#include "base/text/Format.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/rendering/Screen.h"

#include <cmath>

namespace rooftop {

DESCRIBE_DERIVED(Canvas, Component, ReferenceHeight, IsInWorld, OverridesSorting, SortingOrder)

namespace {

int Rounded(float value) { return static_cast<int>(std::lround(value)); }

void PrintObject(const SceneObject& object, const Rectangle& canvas, int depth, std::string& text)
{
	if (!object.IsActive())
		return;
	text.append(depth, '\t').append(object.Name());
	if (const Rectangle* rectangle = object.Find<Rectangle>())
	{
		Rect area = rectangle->Area();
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
	if (const Slider* slider = object.Find<Slider>())
		text += Format(" at {0:0.00}", slider->Value());
	if (const CanvasGroup* group = object.Find<CanvasGroup>(); group && group->Opacity < 1)
		text += Format(" opacity {0:0.00}", group->Opacity);
	text += '\n';
	for (const SceneObject& child : object.Children())
		PrintObject(child, canvas, depth + 1, text);
}

} // namespace

float Canvas::ScaleFactor() const
{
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
	if (pixels.x == _pixels.x && pixels.y == _pixels.y && scale == Object().LocalScale().x)
		return;
	_pixels = pixels;
	Object().SetLocalScale({scale, scale, scale});
	area.SetPosition({area.Pivot.x * pixels.x, area.Pivot.y * pixels.y});
	area.SetSizeDelta(pixels / scale);
}

} // namespace rooftop

#include "engine/canvas/ScrollView.h"

#include "engine/canvas/Canvas.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(ScrollView, PointerEvents, Content, IsHorizontal, IsVertical)

namespace {

constexpr float speedLeftAfterASecond = 0.135f;
constexpr float slowestSpeed = 1;

} // namespace

Vector2 ScrollView::Position() const { return Content->Position(); }

void ScrollView::SetPosition(Vector2 position) { Content->SetPosition(position); }

void ScrollView::WhenCreated()
{
	_listeners[0] = OnDown.Subscribe([this] {
		StopMovement();
		_isHeld = true;
	});
	_listeners[1] = OnDrag.Subscribe([this](const Pointer& pointer) {
		const Canvas* canvas = Canvas::FindAbove(Object());
		Drag(canvas ? pointer.Moved / canvas->ScaleFactor() : pointer.Moved);
	});
	_listeners[2] = OnUp.Subscribe([this] { _isHeld = false; });
}

void ScrollView::WhenEnabled()
{
	if (Content)
		_toldPosition = Position();
}

void ScrollView::LateUpdate()
{
	if (!Content)
		return;
	float seconds = FrameLoop::Current().Time().UnscaledDeltaTime();
	if (!_isHeld && _speed.SquaredLength() > slowestSpeed)
	{
		Drag(_speed * seconds);
		_speed *= std::pow(speedLeftAfterASecond, seconds);
	}
	Vector2 moved = Position() - _toldPosition;
	if (_isHeld)
		_speed = seconds > 0 ? moved / seconds : Vector2();
	if (moved.x == 0 && moved.y == 0)
		return;
	_toldPosition = Position();
	OnValueChanged.Raise(_toldPosition);
}

void ScrollView::Drag(Vector2 distance)
{
	if (Content)
		SetPosition(KeepInside(Position() + Vector2{IsHorizontal ? distance.x : 0, IsVertical ? distance.y : 0}));
}

// Content that fits doesn't move; larger content never leaves a gap.
Vector2 ScrollView::KeepInside(Vector2 position) const
{
	const Rectangle* view = Content->Outer();
	if (!view)
		return position;
	Rect outer = view->Area();
	Rect inner = Content->Area();
	Vector2 now = Position();
	const Vector3& local = Content->Object().LocalPosition();
	auto clamp = [](float wanted, float low, float high) { return low > high ? wanted : std::max(low, std::min(wanted, high)); };
	float atX = local.x - now.x;
	float atY = local.y - now.y;
	if (inner.width > outer.width)
		position.x = clamp(position.x, outer.x + outer.width - inner.x - inner.width - atX, outer.x - inner.x - atX);
	else
		position.x = now.x;
	if (inner.height > outer.height)
		position.y = clamp(position.y, outer.y + outer.height - inner.y - inner.height - atY, outer.y - inner.y - atY);
	else
		position.y = now.y;
	return position;
}

} // namespace rooftop

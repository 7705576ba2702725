/*
 * Moves the content with the fingers that hold the window, lets it run on after they leave, and
 * tells listeners where it is. The pointer events count fingers and pass movements to Drag, which
 * keeps the content within its ends. LateUpdate measures the speed while the content is held and
 * uses it up once it is released.
 */
#include "engine/canvas/ScrollView.h"

#include "engine/canvas/Canvas.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(ScrollView, PointerEvents, Content, IsHorizontal, IsVertical)

namespace {

// Used as a power of the frame's seconds, so the slowing doesn't depend on the frame rate: two
// frames of half a second brake as much as one of a whole second.
constexpr float speedLeftAfterASecond = 0.135f;
constexpr float slowestSpeed = 1;

// Content that fits has no room to move in.
float Limit(float distance, float min, float max)
{
	return min > max ? 0 : std::max(min, std::min(distance, max));
}

} // namespace

Vector2 ScrollView::Position() const { return Content->Position(); }

void ScrollView::SetPosition(Vector2 position) { Content->SetPosition(position); }

void ScrollView::WhenCreated()
{
	_listeners[0] = OnDown.Subscribe([this] {
		StopMovement();
		// Just the first finger starts a new hold; a second one leaves the drag as it is.
		if (_fingers++ == 0)
			_wasDragged = false;
	});
	_listeners[1] = OnDrag.Subscribe([this](const Pointer& pointer) { Follow(pointer); });
	_listeners[2] = OnUp.Subscribe([this] {
		if (_fingers > 1)
			--_fingers;
		else
			Release();
	});
}

void ScrollView::Follow(const Pointer& pointer)
{
	if (!IsHeld())
		return;
	// BeginDrag is asked once for each hold, at its first movement, and a refusal stands until the
	// last finger has left.
	if (!std::exchange(_wasDragged, true))
		_isRefused = !BeginDrag();
	if (_isRefused)
		return;
	// Pointers move in pixels, the content in units of the canvas.
	const Canvas* canvas = Canvas::FindAbove(Object());
	Drag(canvas ? pointer.Moved / canvas->ScaleFactor() : pointer.Moved);
}

bool ScrollView::TakesSlide(Vector2 way) const
{
	return std::abs(way.x) > std::abs(way.y) ? IsHorizontal : IsVertical;
}

void ScrollView::Release()
{
	// Clears the fingers first, so EndDrag comes once for a hold, even if the window is disabled
	// and the finger lifted afterwards.
	if (std::exchange(_fingers, 0) > 0 && _wasDragged)
		EndDrag();
}

bool ScrollView::IsMoving() const { return _speed.SquaredLength() > slowestSpeed; }

void ScrollView::WhenEnabled()
{
	// Movement from before it was enabled is neither told nor taken for speed.
	if (Content)
		_toldPosition = Position();
}

void ScrollView::LateUpdate()
{
	if (!Content)
		return;
	float seconds = FrameLoop::Current().Time().UnscaledDeltaTime();
	if (!IsHeld() && IsMoving())
	{
		Drag(_speed * seconds);
		_speed *= std::pow(speedLeftAfterASecond, seconds);
	}
	Vector2 moved = Position() - _toldPosition;
	// Follows the latest frame, so a finger that rests before it is lifted leaves no speed. A
	// frame without time must not divide by 0.
	if (IsHeld())
		_speed = seconds > 0 ? moved / seconds : Vector2();
	if (moved.x == 0 && moved.y == 0)
		return;
	_toldPosition = Position();
	OnValueChanged.Raise(_toldPosition);
}

void ScrollView::Drag(Vector2 distance)
{
	const Rectangle* view = Content ? Content->Outer() : nullptr;
	if (!view)
		return;
	if (!HasEnds())
		return SetPosition(Position() + Vector2{IsHorizontal ? distance.x : 0, IsVertical ? distance.y : 0});
	Rect outer = view->Area();
	Rect inner = Content->Area();
	const Vector3& place = Content->Object().LocalPosition();
	// For a view from -250 to 250 and content 800 wide, centred at 0, left is -250 - 0 + 400 = 150
	// and the other limit 150 + 500 - 800 = -150.
	float left = outer.x - place.x - inner.x; // how far the content may go until its end comes into sight
	float lower = outer.y - place.y - inner.y;
	SetPosition(Position() + Vector2{
		IsHorizontal ? Limit(distance.x, left + outer.width - inner.width, left) : 0,
		IsVertical ? Limit(distance.y, lower + outer.height - inner.height, lower) : 0});
}

} // namespace rooftop

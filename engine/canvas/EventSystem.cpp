/*
 * Turns touches on the screen into events of scene objects. In the frame's input phase,
 * FollowFingers compares Input's touches with _held and passes fingers on to Move, Up or Down.
 * These find the object at a place with FindAt, which lists the touchable graphics in _drawn and
 * then picks the topmost. Listeners run in between and may tap, switch touches off or destroy
 * things, so entries enter and leave _held before their events go out.
 */
#include "engine/canvas/EventSystem.h"

#include "base/Context.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Graphic.h"
#include "engine/canvas/Rectangle.h"
#include "engine/canvas/ScrollView.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <ranges>
#include <utility>

namespace rooftop {

namespace {

constexpr float slideLength = 10; // pixels; a finger is never quite still

bool IsInside(const SceneObject& object, Vector2 pixels)
{
	const Rectangle* rectangle = object.Find<Rectangle>();
	return rectangle && rectangle->Area().Contains(rectangle->FromScreen(pixels));
}

// What stands in a scroll view is seen only inside that view.
bool IsShownAt(Vector2 pixels, const SceneObject& object)
{
	for (const SceneObject* above = &object; above; above = above->Parent())
		if (above->Find<ScrollView>() && !IsInside(*above, pixels))
			return false;
	return true;
}

PointerEvents* FindListener(const SceneObject* touched)
{
	return touched ? touched->FindInParents<PointerEvents>() : nullptr;
}

Vector2 Middle(const SceneObject& object)
{
	const auto& rectangle = *object.Find<Rectangle>();
	const Rect area = rectangle.Area();
	return rectangle.ToScreen({area.x + area.width / 2, area.y + area.height / 2});
}

bool IsOnScreen(Vector2 pixels)
{
	const Screen& screen = Screen::Current();
	return pixels.x >= 0 && pixels.y >= 0 && pixels.x < static_cast<float>(screen.Width)
		&& pixels.y < static_cast<float>(screen.Height);
}

bool IsAtOrBelow(const SceneObject* object, const SceneObject& other)
{
	while (object && object != &other)
		object = object->Parent();
	return object;
}

} // namespace

EventSystem& EventSystem::Current() { return Context::Current().Get<EventSystem>(); }

EventSystem::EventSystem()
{
	Input::Current(); // Input must see the fingers first
	FrameLoop::Current().Add(FramePhase::Input, [this] { FollowFingers(); });
}

void EventSystem::SetEnabled(bool isEnabled)
{
	_isEnabled = isEnabled;
	if (isEnabled)
		return;
	// The entries stay in _held, so a finger that is still down isn't taken for a new one. By
	// index, since listeners may tap, and growing a deque spoils iterators but not references.
	for (std::size_t i = 0; i < _held.size(); ++i)
		LetGo(_held[i], false);
}

SceneObject* EventSystem::FindAt(Vector2 pixels) const
{
	LookAtAll();
	return FindDrawnAt(pixels);
}

void EventSystem::LookAtAll() const
{
	_drawn.clear();
	for (const Ref<Canvas>& canvas : _canvases)
		LookAt(canvas->Object(), 0);
}

void EventSystem::LookAt(SceneObject& object, int order) const
{
	if (!object.IsActive())
		return;
	const Canvas* canvas = object.Find<Canvas>();
	// A nested canvas without a sorting of its own keeps the order of the objects around it.
	if (canvas && (canvas->OverridesSorting || canvas->IsTop()))
		order = canvas->SortingOrder;
	if (const Graphic* graphic = object.Find<Graphic>(); graphic && graphic->IsTouchable && graphic->IsEnabled())
		_drawn.push_back({&object, order});
	for (SceneObject& child : object.Children())
		LookAt(child, order);
}

SceneObject* EventSystem::FindDrawnAt(Vector2 pixels) const
{
	// Later in the list means drawn later, so it is read backwards and only a higher order
	// replaces what was found. With orders 0, 5, 5, 0, the last is found first, the third replaces
	// it, and the second, being equal, doesn't.
	const Drawn* last = nullptr;
	for (const Drawn& drawn : _drawn | std::views::reverse)
		if ((!last || drawn.Order > last->Order) && IsInside(*drawn.Object, pixels)
			&& IsShownAt(pixels, *drawn.Object) && CanvasGroup::IsHitAt(*drawn.Object))
			last = &drawn;
	return last ? last->Object : nullptr;
}

bool EventSystem::IsReached(const PointerEvents& part) const
{
	const Vector2 middle = Middle(part.Object());
	// A child drawn over the middle doesn't hide the part unless it listens itself: the search
	// climbs from the child to the nearest listener.
	return IsOnScreen(middle) && FindListener(FindDrawnAt(middle)) == &part;
}

bool EventSystem::CanTouch(const PointerEvents& part) const
{
	LookAtAll();
	return IsReached(part);
}

std::vector<PointerEvents*> EventSystem::FindPressable() const
{
	LookAtAll();
	std::vector<PointerEvents*> pressable;
	auto look = [&](auto& self, SceneObject& object) -> void {
		if (!object.IsActive())
			return;
		auto* part = object.Find<PointerEvents>();
		const auto* button = dynamic_cast<const Button*>(part);
		if (part && (!button || button->Answers()) && IsReached(*part))
			pressable.push_back(part);
		for (SceneObject& child : object.Children())
			self(self, child);
	};
	for (const Ref<Canvas>& canvas : _canvases)
		look(look, canvas->Object());
	return pressable;
}

void EventSystem::Tap(Vector2 pixels)
{
	constexpr int noFinger = -1;
	Down({noFinger, pixels, {}});
	// Down put its entry at the back, and taps made by its listeners have removed theirs again. It
	// is taken out before Up, whose listeners may tap too.
	Held tapped = std::move(_held.back());
	_held.pop_back();
	Up(std::move(tapped));
}

void EventSystem::Press(PointerEvents& target) { target.OnDown.Raise({}); }

void EventSystem::Release(PointerEvents& target)
{
	Ref<PointerEvents> ref = target;
	target.OnUp.Raise({});
	if (ref)
		target.OnClick.Raise({});
}

void EventSystem::TakeClickFrom(const PointerEvents& target)
{
	for (Held& held : _held)
		if (held.Target.Get() == &target)
			held.MayClick = false;
}

void EventSystem::Add(Canvas& canvas) { _canvases.push_back(canvas); }
void EventSystem::Remove(Canvas& canvas) { std::erase(_canvases, Ref<Canvas>(canvas)); }

void EventSystem::FollowFingers()
{
	const std::vector<Touch>& touches = Input::Current().Touches();
	if (touches.empty() && _held.empty())
		return;
	for (std::size_t i = 0; i < _held.size();)
	{
		auto touch = std::ranges::find(touches, _held[i].At.Finger, &Touch::Finger);
		if (touch != touches.end())
		{
			Move(_held[i++], touch->Position);
			continue;
		}
		// Taken out of _held before its listeners run. The next finger moves into place i, so i
		// stays.
		Held lifted = std::move(_held[i]);
		_held.erase(_held.begin() + static_cast<std::ptrdiff_t>(i));
		Up(std::move(lifted));
	}
	for (const Touch& touch : touches)
		if (std::ranges::none_of(_held, [&](const Held& held) { return held.At.Finger == touch.Finger; }))
			Down({touch.Finger, touch.Position, {}});
}

void EventSystem::Down(const Pointer& pointer)
{
	SceneObject* touched = _isEnabled ? FindAt(pointer.Position) : nullptr;
	PointerEvents* listener = FindListener(touched);
	ScrollView* list = touched ? touched->FindInParents<ScrollView>() : nullptr;
	// Stored before OnDown goes out, so that a listener can already take the click from this
	// finger. While touches are off it is stored without a target; otherwise FollowFingers would
	// bring it down again in the next frame.
	_held.push_back({pointer, pointer.Position, touched, listener});
	if (list)
		list->StopMovement();
	if (listener)
		listener->OnDown.Raise(pointer);
}

void EventSystem::Move(Held& held, Vector2 position)
{
	Vector2 moved = position - held.At.Position;
	if (moved.x == 0 && moved.y == 0)
		return;
	held.At.Position = position;
	held.At.Moved = moved;
	// Measured from where the finger came down, not from its last step: after moves of 6 and 5
	// pixels one way it has gone 11 and slides.
	if (!held.IsSliding && Distance(held.Start, position) > slideLength)
	{
		held.IsSliding = true;
		GiveToTaker(held);
	}
	// IsOver isn't set again when the finger returns, so a target hears OnExit once but goes on
	// hearing OnDrag.
	if (held.Target && held.IsOver && !IsAtOrBelow(FindAt(position), held.Target->Object()))
	{
		held.IsOver = false;
		held.Target->OnExit.Raise(held.At);
	}
	if (held.Target && (held.IsSliding || !dynamic_cast<ScrollView*>(held.Target.Get())))
		held.Target->OnDrag.Raise(held.At);
}

void EventSystem::Up(Held held)
{
	LetGo(held, held.Target && held.MayClick && FindListener(FindAt(held.At.Position)) == held.Target.Get());
}

void EventSystem::GiveToTaker(Held& held)
{
	const Vector2 way = held.At.Position - held.Start;
	PointerEvents* taker = nullptr;
	// The nearest taker wins, going up from the object touched first, even if it lies above the
	// present target.
	for (const SceneObject* object = held.Touched.Get(); object && !taker; object = object->Parent())
		object->ForAll<PointerEvents>([&](PointerEvents& part) {
			if (!taker && part.TakesSlide(way))
				taker = &part;
		});
	if (!taker || held.Target.Get() == taker)
		return;
	// The old target hears OnUp first, and its listeners may destroy the taker or switch touches
	// off, so both are checked after that.
	const Ref<PointerEvents> next = taker;
	LetGo(held, false);
	if (!next || !_isEnabled)
		return;
	held.Target = next;
	held.IsOver = true;
	next->OnDown.Raise(held.At);
}

void EventSystem::LetGo(Held& held, bool isClick)
{
	// Emptied first, so that a second call for this finger from within a listener does nothing.
	Ref<PointerEvents> target = std::exchange(held.Target, {});
	if (target)
		target->OnUp.Raise(held.At);
	if (target && isClick)
		target->OnClick.Raise(held.At);
	if (target && held.IsOver)
		target->OnExit.Raise(held.At);
}

} // namespace rooftop

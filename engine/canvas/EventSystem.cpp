#include "engine/canvas/EventSystem.h"

#include "base/Context.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Graphic.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <utility>

namespace rooftop {

namespace {

// Goes through the tree as it is drawn and keeps the last thing at that place.
class Search
{
public:
	explicit Search(Vector2 pixels) : _pixels(pixels) {}

	void Look(SceneObject& object, const Canvas* canvas, int order)
	{
		if (!object.IsActive())
			return;
		if (const Canvas* own = object.Find<Canvas>())
		{
			canvas = own;
			order = own->OverridesSorting || own->IsTop() ? own->SortingOrder : order;
		}
		if (canvas && order >= _order && IsHit(object, *canvas))
		{
			Found = &object;
			_order = order;
		}
		for (SceneObject& child : object.Children())
			Look(child, canvas, order);
	}

	SceneObject* Found = nullptr;

private:
	bool IsHit(const SceneObject& object, const Canvas& canvas) const
	{
		const Graphic* graphic = object.Find<Graphic>();
		const Rectangle* rectangle = object.Find<Rectangle>();
		return graphic && rectangle && graphic->IsTouchable && graphic->IsEnabled()
			&& rectangle->Area().Contains(canvas.FromScreen(_pixels, *rectangle)) && CanvasGroup::IsHitAt(object);
	}

	Vector2 _pixels;
	int _order = std::numeric_limits<int>::min();
};

} // namespace

EventSystem& EventSystem::Current() { return Context::Current().Get<EventSystem>(); }

EventSystem::EventSystem()
{
	Input::Current(); // sees the fingers first
	FrameLoop::Current().Add(FramePhase::Input, [this] { FollowFingers(); });
}

void EventSystem::SetEnabled(bool isEnabled)
{
	_isEnabled = isEnabled;
	if (isEnabled)
		return;
	for (const Held& held : std::exchange(_held, {}))
		if (held.Target)
			held.Target->OnUp.Raise(held.At);
}

SceneObject* EventSystem::FindAt(Vector2 pixels) const
{
	Search search(pixels);
	for (const Ref<Canvas>& canvas : _canvases)
		search.Look(canvas->Object(), nullptr, 0);
	return search.Found;
}

void EventSystem::Tap(Vector2 pixels)
{
	constexpr int noFinger = -1;
	Down({noFinger, pixels, {}});
	auto tapped = std::ranges::find(_held, noFinger, [](const Held& held) { return held.At.Finger; });
	if (tapped != _held.end())
		Up(std::exchange(*tapped, {}));
	std::erase_if(_held, [](const Held& held) { return !held.Target.IsSet(); });
}

void EventSystem::Press(PointerEvents& target) { target.OnDown.Raise({}); }

void EventSystem::Release(PointerEvents& target)
{
	Ref<PointerEvents> ref = target;
	target.OnUp.Raise({});
	if (ref)
		target.OnClick.Raise({});
}

void EventSystem::FollowFingers()
{
	const std::vector<Touch>& touches = Input::Current().Touches();
	if (!_isEnabled || (touches.empty() && _held.empty()))
		return;
	for (std::size_t i = 0; i < _held.size();)
	{
		auto touch = std::ranges::find(touches, _held[i].At.Finger, &Touch::Finger);
		if (touch != touches.end())
		{
			Move(_held[i++], touch->Position);
			continue;
		}
		Held lifted = std::move(_held[i]);
		_held.erase(_held.begin() + static_cast<std::ptrdiff_t>(i));
		Up(lifted);
	}
	for (const Touch& touch : touches)
		if (std::ranges::none_of(_held, [&](const Held& held) { return held.At.Finger == touch.Finger; }))
			Down({touch.Finger, touch.Position, {}});
}

void EventSystem::Down(const Pointer& pointer)
{
	if (!_isEnabled)
		return;
	PointerEvents* listener = FindListener(pointer.Position);
	_held.push_back({pointer, listener});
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
	if (!held.Target)
		return;
	Pointer at = held.At; // a listener may let all fingers go
	Ref<PointerEvents> target = held.Target;
	bool hasLeft = held.IsOver && FindListener(position) != target.Get();
	held.IsOver &= !hasLeft;
	if (hasLeft)
		target->OnExit.Raise(at);
	if (target)
		target->OnDrag.Raise(at);
}

void EventSystem::Up(const Held& held)
{
	Ref<PointerEvents> target = held.Target;
	if (!target)
		return;
	bool isClick = FindListener(held.At.Position) == target.Get();
	target->OnUp.Raise(held.At);
	if (target && isClick)
		target->OnClick.Raise(held.At);
	if (target && held.IsOver)
		target->OnExit.Raise(held.At);
}

PointerEvents* EventSystem::FindListener(Vector2 pixels) const
{
	const SceneObject* touched = FindAt(pixels);
	return touched ? touched->FindInParents<PointerEvents>() : nullptr;
}

} // namespace rooftop

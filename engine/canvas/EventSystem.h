#pragma once

#include "base/Ref.h"
#include "engine/canvas/PointerEvents.h"

#include <deque>
#include <vector>

namespace rooftop {

class Canvas;
class SceneObject;

// Leads the player's fingers to what they touch on the canvases: the object that is drawn last at that place,
// or the nearest one above it that listens.
//
//     EventSystem::Current().Tap({1200, 300});      // as tests play
class EventSystem
{
public:
	static EventSystem& Current();

	EventSystem();
	EventSystem(const EventSystem&) = delete;

	// Switches touches off, for example during a cutscene. Fingers that are down are let go and must come down anew.
	void SetEnabled(bool isEnabled);
	bool IsEnabled() const { return _isEnabled; }

	// The object that a touch at this place ends at; null if there is none.
	SceneObject* FindAt(Vector2 pixels) const;

	// Everything that answers a finger now. What is covered by something else doesn't.
	std::vector<PointerEvents*> FindPressable() const;

	// Whether a finger on the middle of the object is for it: it is seen, and nothing lies over it.
	bool CanTouch(const PointerEvents& part) const;

	// A whole touch at once, without a finger on the screen.
	void Tap(Vector2 pixels);

	// Touches an object wherever it is and whatever lies over it. `Press` and `Release` together click it.
	void Press(PointerEvents& target);
	void Release(PointerEvents& target);

	// The fingers that are down on it only hear when they are lifted.
	void TakeClickFrom(const PointerEvents& target);

	// Takes a canvas that stands on no other one, while it is shown. Removing any other canvas does nothing.
	void Add(Canvas& canvas);
	void Remove(Canvas& canvas);

private:
	struct Held
	{
		Pointer At;
		Vector2 Start;             // where it came down
		Ref<SceneObject> Touched;  // what it came down on
		Ref<PointerEvents> Target; // who hears of it; perhaps nobody
		bool IsOver = true;        // it hasn't left the target
		bool IsSliding = false;
		bool MayClick = true;
	};

	// Something shown that may end touches.
	struct Drawn
	{
		SceneObject* Object;
		int Order;
	};

	void LookAtAll() const;
	void LookAt(SceneObject& object, int order) const;
	SceneObject* FindDrawnAt(Vector2 pixels) const;
	bool IsReached(const PointerEvents& part) const;

	void FollowFingers();
	void Down(const Pointer& pointer);
	void Move(Held& held, Vector2 position);
	void Up(Held held);
	void GiveToTaker(Held& held);
	void LetGo(Held& held, bool isClick);

	bool _isEnabled = true;
	std::deque<Held> _held; // a deque, since whoever hears of one finger may tap elsewhere
	std::vector<Ref<Canvas>> _canvases;
	mutable std::vector<Drawn> _drawn; // as of the last look, in the order in which it is drawn
};

} // namespace rooftop

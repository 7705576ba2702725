#pragma once

#include "engine/input/InputAction.h"

#include <bitset>
#include <vector>

namespace rooftop {

struct Touch
{
	int Finger = 0;
	Vector2 Position; // on the screen, in pixels from its lower left corner
};

// The player's hands. A test or a script moves them, and the game sees it from the next frame on:
//
//     Input::Current().Press(Key::Space);
//     engine.Frames(10);
//     Input::Current().Release(Key::Space);
class Input
{
public:
	static Input& Current();

	Input();
	Input(const Input&) = delete;

	void Press(Key key);
	void Release(Key key);
	void MoveMouse(Vector2 distance) { _next.MouseMove += distance; }

	// A finger that comes down or moves, and one that is lifted. Each is seen for a frame, however quick it was.
	void Touch(int finger, Vector2 position);
	void Lift(int finger);

	// How a key is in this frame. One that went down and up in between was both pressed and released, and isn't held.
	bool IsHeld(Key key) const { return _now.Held[Place(key)]; }
	bool WasPressed(Key key) const { return _now.Pressed[Place(key)]; }
	bool WasReleased(Key key) const { return _now.Released[Place(key)]; }
	bool IsAnythingHeld() const { return _now.Held.any() || !_touches.empty(); }

	// The same for an action, through any of its keys.
	bool IsHeld(const InputAction& action) const { return FindHeldKey(action) != Key::None; }
	bool WasPressed(const InputAction& action) const;
	bool WasReleased(const InputAction& action) const;
	Key FindHeldKey(const InputAction& action) const;

	// The direction in which its keys and the mouse pull the action. Keys alone never pull further than 1.
	Vector2 Direction(const InputAction& action) const;

	// The fingers on the screen, in the order in which they came.
	const std::vector<rooftop::Touch>& Touches() const { return _touches; }

	bool IsCursorLocked = false; // it stays where it is, and only its movement counts
	bool IsCursorVisible = true;

private:
	using Keys = std::bitset<static_cast<std::size_t>(Key::Count)>;

	struct State
	{
		Keys Held;
		Keys Pressed;
		Keys Released;
		Vector2 MouseMove;
	};

	static std::size_t Place(Key key) { return static_cast<std::size_t>(key); }

	void BeginFrame();

	State _now;  // as this frame sees it
	State _next;
	std::vector<rooftop::Touch> _touches;
	std::vector<rooftop::Touch> _nextTouches;
	std::vector<int> _liftedUnseen; // fingers that came and went since the last frame: the next one still shows them
};

} // namespace rooftop

/*
 * Turns wishes such as tapping a button, looking at a place or running somewhere into touches on
 * the input, spread over several frames. The left thumb is down only between Run and Rest, so the
 * hero can run while the right thumb taps, holds or swipes. The methods for the right thumb share
 * one finger, so one has to end before the next begins: a Tap during a Press would also lift the
 * pressed button.
 */
#include "app/player/PhoneHands.h"

#include "base/maths/Maths.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

namespace {

enum Thumb
{
	Left,
	Right
};

// On a screen that is 1080 pixels high.
constexpr Vector2 StickCentre{300, 300};
constexpr Vector2 CameraArea{1500, 800};

// A lower quality has fewer pixels.
void TouchAt(Thumb thumb, Vector2 place)
{
	// At a height of 720 a place of 300 becomes 200, so the finger meets the same spot whatever
	// the resolution.
	Input::Current().Touch(thumb, place * (static_cast<float>(Screen::Current().Height) / 1080));
}

// Radians above the horizon.
float Steepness(const Vector3& way) { return std::atan2(way.y, Vector2{way.x, way.z}.Length()); }

Vector2 MiddleOf(const PointerEvents& button, Vector2 beside = {})
{
	const auto& rectangle = *button.Object().Find<Rectangle>();
	const Rect area = rectangle.Area();
	return rectangle.ToScreen({area.x + area.width * (0.5f + beside.x), area.y + area.height * (0.5f + beside.y)});
}

} // namespace

const std::vector<PointerEvents*>& PhoneHands::Buttons()
{
	// The exchange stores this frame's number and yields the one before, so the first call in a
	// frame searches and later calls share its list. After a wait the list may be another one.
	if (std::exchange(_frame, FrameLoop::Current().Time().FrameCount()) != FrameLoop::Current().Time().FrameCount())
		_buttons = EventSystem::Current().FindPressable();
	return _buttons;
}

PointerEvents* PhoneHands::FindButton(std::string_view name)
{
	const auto button = std::ranges::find_if(Buttons(), [&](PointerEvents* part) { return part->Object().Name() == name; });
	return button == _buttons.end() ? nullptr : *button;
}

bool PhoneHands::Sees(const Vector3& place)
{
	const Camera* camera = Camera::FindMain();
	if (!camera)
		return false;
	const SceneObject& eyes = camera->Object();
	const Vector3 way = place - eyes.Position();
	// Right crossed with up points ahead and stays level however far the camera looks up or down.
	// What is 5 ahead and 3 aside is seen, what is 3 ahead and 5 aside isn't: the limit is 45
	// degrees to either side.
	return Dot(way, Cross(eyes.Right(), Vector3::Up)) > std::abs(Dot(way, eyes.Right()));
}

Flow<> PhoneHands::Tap(Vector2 pixels)
{
	Input::Current().Touch(Right, pixels);
	co_await Frames(3);
	Input::Current().Lift(Right);
	co_await NextFrame();
}

Flow<> PhoneHands::Tap(PointerEvents& button, Vector2 beside) { return Tap(MiddleOf(button, beside)); }

void PhoneHands::Press(PointerEvents& button) { Input::Current().Touch(Right, MiddleOf(button)); }
void PhoneHands::Lift() { Input::Current().Lift(Right); }

Flow<> PhoneHands::Hold(PointerEvents& button, float seconds)
{
	Press(button);
	// Half a second makes 30 frames.
	co_await Frames(static_cast<int>(seconds * 60)); // also if a window stops the game meanwhile
	Lift();
	co_await NextFrame();
}

Flow<> PhoneHands::Slide(PointerEvents& from, Vector2 pixels)
{
	constexpr int Steps = 10;
	const Vector2 start = MiddleOf(from);
	for (int i = 0; i <= Steps; ++i)
	{
		Input::Current().Touch(Right, start + pixels * (static_cast<float>(i) / Steps));
		co_await NextFrame();
	}
	Input::Current().Lift(Right);
	co_await Frames(30); // it glides on
}

Flow<> PhoneHands::TurnCamera()
{
	for (int i = 0; i < 20; ++i)
	{
		TouchAt(Right, CameraArea + Vector2{20.0f * static_cast<float>(i), 0});
		co_await NextFrame();
	}
	Input::Current().Lift(Right);
	co_await Frames(10);
}

Flow<> PhoneHands::LookAt(Vector3 place)
{
	constexpr float PixelsAside = 300, PixelsUp = -3000; // for each radian: the camera sinks to look up
	const Camera* camera = Camera::FindMain();
	if (!camera)
		co_return;
	const SceneObject& eyes = camera->Object();
	const Vector3 way = place - eyes.Position();
	// Positive to the right, and up to half a turn for what lies behind. Half a radian makes 150
	// pixels, and the clamp to 400 takes effect from about 1.33 radians, so a wide turn needs
	// several calls.
	const float aside = std::atan2(Dot(way, eyes.Right()), Dot(way, Cross(eyes.Right(), Vector3::Up)));
	const float up = Steepness(way) - Steepness(eyes.Forward());
	const Vector2 swipe{std::clamp(aside * PixelsAside, -400.0f, 400.0f), std::clamp(up * PixelsUp, -250.0f, 250.0f)};
	for (int i = 0; i <= 4; ++i)
	{
		TouchAt(Right, CameraArea + swipe * (static_cast<float>(i) / 4));
		co_await NextFrame();
	}
	Input::Current().Lift(Right);
	co_await NextFrame();
}

void PhoneHands::Run(const Vector3& way)
{
	const Camera* camera = Camera::FindMain();
	if (!camera)
		return Rest();
	const Vector3 right = camera->Object().Right();
	const Vector2 stick{Dot(way, right), Dot(way, Cross(right, Vector3::Up))};
	// The first call only sets the thumb down on the middle, and later ones push it 200 aside, so
	// Run has to be repeated while the hero should move. A way straight to the camera's right ends
	// at {500, 300}.
	TouchAt(Left, _isRunning ? StickCentre + stick.Normalized() * 200 : StickCentre);
	_isRunning = true;
}

void PhoneHands::Rest()
{
	if (std::exchange(_isRunning, false))
		Input::Current().Lift(Left);
}

} // namespace rooftop

#include "app/player/PhonePlayer.h"

#include "engine/cameras/Camera.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Waits.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

namespace {

enum Thumb { Left, Right };

constexpr Vector2 Joystick{300, 300};
constexpr Vector2 CameraArea{1500, 800};
constexpr float Reach = 2;

PointerEvents* Find(const std::vector<PointerEvents*>& parts, std::string_view name)
{
	auto part = std::ranges::find_if(parts, [&](PointerEvents* part) { return part->Object().Name() == name; });
	return part == parts.end() ? nullptr : *part;
}

Vector2 MiddleOf(const PointerEvents& part)
{
	const auto& rectangle = *part.Object().Find<Rectangle>();
	const Rect area = rectangle.Area();
	return rectangle.ToScreen({area.x + area.width / 2, area.y + area.height / 2});
}

bool IsSeen(const Vector3& place)
{
	const Camera* camera = Camera::FindMain();
	if (!camera)
		return false;
	const Vector3 seen = camera->WorldToViewport(place);
	return seen.z > 0 && seen.x > 0 && seen.x < 1 && seen.y > 0 && seen.y < 1;
}

} // namespace

Flow<> PhonePlayer::Play()
{
	for (;;)
	{
		const std::vector<PointerEvents*> shown = EventSystem::Current().FindPressable();
		const IUnit* hero = _players.Player();
		const IUnit* enemy = hero ? FindNearest(*hero) : nullptr;
		if (!Find(shown, "Joystick"))
			co_await PressSomething();
		else if (enemy)
			co_await GoFor(enemy->Body().Position() - hero->Body().Position());
		else
			co_await LookAround();
	}
}

const IUnit* PhonePlayer::FindNearest(const IUnit& hero) const
{
	const IUnit* nearest = nullptr;
	auto distance = [&](const IUnit& enemy) { return Distance(enemy.Body().Position(), hero.Body().Position()); };
	for (const Ref<IUnit>& enemy : _enemies.AliveEnemies())
		if (IsSeen(enemy->Body().ColliderCenter()) && (!nearest || distance(*enemy) < distance(*nearest)))
			nearest = enemy.Get();
	return nearest;
}

Flow<> PhonePlayer::GoFor(Vector3 way)
{
	const float distance = way.Length();
	_stuck = distance > Reach && distance > _lastDistance - 0.1f ? _stuck + 1 : 0;
	_lastDistance = distance;
	if (distance > Reach)
		Run(way);
	else
		Rest();

	const std::vector<PointerEvents*> buttons = EventSystem::Current().FindPressable();
	std::string_view wanted = distance > Reach ? "" : "SkillAttack";
	if (_stuck > 5)
		wanted = _random.Next(0, 2) ? "SkillJump" : "SkillDash";
	if (const PointerEvents* button = Find(buttons, wanted))
		co_await Press(MiddleOf(*button));
	co_await Frames(6);
}

// He turns the camera by a third of the screen.
Flow<> PhonePlayer::LookAround()
{
	Rest();
	for (int i = 0; i < 20; ++i)
	{
		Input::Current().Touch(Right, CameraArea + Vector2{20.0f * static_cast<float>(i), 0});
		co_await NextFrame();
	}
	Input::Current().Lift(Right);
	co_await Frames(10);
}

// Some window wants an answer.
Flow<> PhonePlayer::PressSomething()
{
	Rest();
	const std::vector<PointerEvents*> shown = EventSystem::Current().FindPressable();
	if (!shown.empty())
		co_await Press(MiddleOf(*shown[_random.Next(0, static_cast<int>(shown.size()))]));
	co_await Frames(30);
}

Flow<> PhonePlayer::Press(Vector2 place)
{
	Input::Current().Touch(Right, place);
	co_await Frames(3);
	Input::Current().Lift(Right);
	co_await NextFrame();
}

void PhonePlayer::Run(const Vector3& way)
{
	const SceneObject& camera = Camera::FindMain()->Object();
	Vector2 stick{Dot(way, camera.Right()), Dot(way, Cross(camera.Right(), Vector3::Up))};
	Input::Current().Touch(Left, _isRunning ? Joystick + stick.Normalized() * 200 : Joystick);
	_isRunning = true;
}

void PhonePlayer::Rest()
{
	if (std::exchange(_isRunning, false))
		Input::Current().Lift(Left);
}

} // namespace rooftop

/*
 * Takes a web through growing, sticking and falling, frame by frame. Shoot sets both ends and
 * begins the growth, so Init must have supplied the config before it. LateUpdate then refreshes
 * the ends, advances the clock, changes the state when the time is up and passes the result to the
 * line for drawing. Despawn and the timed Destroy begin the fall, while the plain Destroy removes
 * the object at once and tells the listeners.
 */
#include "game/skills/webs/MathWeb.h"

#include "base/container/Container.h"
#include "base/random/RandomUtility.h"
#include "engine/scene/SceneObject.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "studio/maths/Vector2Utility.h"

#include "game/core/GameTime.h"
#include <algorithm>

namespace rooftop {

DESCRIBE(MathWebData, SpawnDuration, SpawnDistance, SpawnFadeFactor, WaveAmplitude, WaveFrequency,
	WaveFrequencyFadeFactor, WaveVerticalAmplitudeFadeFactor, WaveHorizontalAmplitudeFadeFactor, Thickness, PointsDensity,
	Gravity, ConnectWebEffect)
DESCRIBE(MathWebConfig, Spawn, Destroy)
DESCRIBE_DERIVED(MathWeb, Component, ScaleWidth, ScaleWidthDuration)

void MathWeb::WhenCreated()
{
	_look.Create(Object());
	_look.ScaleWidth = ScaleWidth;
}

void MathWeb::End::Follow()
{
	if (Holder)
		Place = Holder->Position();
}

// --- Its life

void MathWeb::Shoot(SceneObject& from, SceneObject& to)
{
	// This call clears the holder of the finish, so the new holder can only be set after it.
	Shoot(from, to.Position());
	_finish.Holder = to;
}

void MathWeb::Shoot(SceneObject& from, const Vector3& point)
{
	_start.Holder = from;
	_start.Place = from.Position();
	_finish.Holder = nullptr;
	_finish.Place = point;
	if (!_config.Spawn)
		return;
	const Vector2 reach = _config.Spawn->SpawnDistance;
	const float distance = Distance(_start.Place, point) - reach.x;
	// With a SpawnDistance of 5 to 15, a point 10 away gives (10 - 5) / 10 = 0.5. Equal bounds
	// give 0, which avoids a division by zero.
	const float far = reach.y == reach.x ? 0 : Clamp01(distance / (reach.y - reach.x));
	Begin(WebState::Spawn, Vector2Utility::MathLerp(_config.Spawn->SpawnDuration, far));
}

// Fastens the web's end to a target. A web that is falling stays where it was.
void MathWeb::SetTargetConstraint(SceneObject& target)
{
	if (_state != WebState::Destroy)
		_finish.Holder = target;
}

void MathWeb::Despawn(bool detachStart, bool detachFinish)
{
	_start.IsLoose = detachStart;
	_finish.IsLoose = detachFinish;
	Destroy(_config.Destroy ? RandomUtility::GetRandom(_config.Destroy->SpawnDuration) : 0);
}

void MathWeb::Destroy(float duration)
{
	if (IsGone())
		return;
	// Each end takes its holder's position a last time before it lets go. In the other order a
	// moving holder would leave the end where it was a frame ago.
	for (End* end : {&_start, &_finish})
	{
		end->Follow();
		end->Holder = nullptr;
	}
	Begin(WebState::Destroy, duration);
}

void MathWeb::Destroy()
{
	if (IsGone())
		return;
	_state = WebState::None;
	Object().Destroy();
	_destroyed.Tell();
}

void MathWeb::Begin(WebState state, float duration)
{
	_state = state;
	_time = 0;
	_duration = duration;
	_look.Shake(_config.Spawn.get()); // new waves, for a web that falls too
}

void MathWeb::LateUpdate()
{
	if (_state == WebState::None || !Data())
		return;
	_start.Follow();
	_finish.Follow();
	_time += FrameTime();
	if (_state != WebState::Spawned && _time >= _duration)
	{
		if (_state == WebState::Destroy)
			return Destroy();
		// The clock starts again, so that the same fraction now measures how far the width has
		// changed. It then stays at 1 for as long as the web sticks.
		_state = WebState::Spawned;
		_time = 0;
		_duration = ScaleWidthDuration;
		ShowConnectEffect();
		_spawnComplete.Tell(); // a listener may end the web
		if (IsGone() || _state != WebState::Spawned)
			return;
	}
	Draw(_duration > 0 ? Clamp01(_time / _duration) : 1);
}

void MathWeb::ShowConnectEffect()
{
	const PoolableElementId effect = _config.Spawn->ConnectWebEffect;
	if (!effect.IsMissingOrEmpty())
		_effects->RetrieveElement<EffectPoolableElement>(effect, [this](EffectPoolableElement& element) {
			element.Object().SetParent(nullptr);
			element.Object().SetPosition(_finish.Place);
		});
}

void MathWeb::Draw(float part)
{
	// The drop is reckoned from the whole duration, not from the time elapsed: a Gravity of -10
	// and 0.5 seconds give 5 downwards in every frame of the fall.
	const Vector3 drop = Vector3::Up * (_state == WebState::Destroy ? Data()->Gravity * _duration : 0);
	_look.Draw(_state, *Data(), part, _duration, _start.Place + (_start.IsLoose ? drop : Vector3::Zero),
		_finish.Place + (_finish.IsLoose ? drop : Vector3::Zero));
}

} // namespace rooftop

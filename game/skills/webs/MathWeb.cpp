#include "game/skills/webs/MathWeb.h"

#include "base/container/Container.h"
#include "base/random/RandomUtility.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/scene/SceneObject.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(MathWebData, SpawnDuration, SpawnDistance, SpawnFadeFactor, WaveAmplitude, WaveFrequency,
	WaveFrequencyFadeFactor, WaveVerticalAmplitudeFadeFactor, WaveHorizontalAmplitudeFadeFactor, Thickness, PointsDensity,
	Gravity, ConnectWebEffect)
DESCRIBE(MathWebConfig, Spawn, Destroy)
DESCRIBE_DERIVED(MathWeb, Component, ScaleWidth, ScaleWidthDuration)

void MathWeb::WhenCreated() { _line = &Object().FindOrAdd<LineRenderer>(); }

void MathWeb::End::Follow()
{
	if (Holder)
		Place = Holder->Position();
}

// --- Its life

void MathWeb::Shoot(SceneObject& from, SceneObject& to)
{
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
	const float far = reach.y == reach.x ? 0 : Clamp01(distance / (reach.y - reach.x));
	Begin(WebState::Spawn, Vector2Utility::MathLerp(_config.Spawn->SpawnDuration, far));
}

// One that falls stays where it was.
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
	_shift = RandomUtility::GetRandom(Vector2(0, 1));
	_verticalPhase = RandomUtility::GetRandom(2) == 0 ? 0 : 0.5f;
	_horizontalPhase = RandomUtility::GetRandom(2) == 0 ? 0 : 0.5f;
	if (_config.Spawn)
		_amplitude = RandomUtility::GetRandom(_config.Spawn->WaveAmplitude); // also for one that goes
}

void MathWeb::LateUpdate()
{
	if (_state == WebState::None || !Data())
		return;
	_start.Follow();
	_finish.Follow();
	_time += FrameLoop::Current().Time().DeltaTime();
	if (_state != WebState::Spawned && _time >= _duration)
	{
		if (_state == WebState::Destroy)
			return Destroy();
		_state = WebState::Spawned;
		_time = 0;
		_duration = ScaleWidthDuration;
		ShowConnectEffect();
		_spawnComplete.Tell(); // it may end here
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

// --- Its looks

void MathWeb::Draw(float part)
{
	const MathWebData& data = *Data();
	Vector3 from = _start.Place, to = _finish.Place;
	float alpha = 1, settled = part;
	if (_state == WebState::Spawn)
	{
		to = Mix(from, to, part);
		alpha = part;
		settled = 0;
	}
	else if (_state == WebState::Destroy)
	{
		const Vector3 drop = Vector3::Up * (data.Gravity * _duration);
		from += _start.IsLoose ? drop : Vector3::Zero;
		to += _finish.IsLoose ? drop : Vector3::Zero;
		alpha = settled = 1 - part;
	}
	_line->StartColor.a = _line->EndColor.a = alpha;
	_line->WidthMultiplier = (settled * (ScaleWidth - 1) + 1) * data.Thickness;
	DrawLine(data, from, to, data.SpawnFadeFactor.Evaluate(_state == WebState::Spawned ? 1 : part));
}

void MathWeb::DrawLine(const MathWebData& data, const Vector3& from, const Vector3& to, float fade)
{
	const Vector3 way = (to - from).Normalized();
	const Vector3 aside = {way.z, 0, -way.x}; // to its right; nothing for a line that hangs
	const Vector3 above = Cross(way, aside);
	const float length = Distance(from, to), amplitude = _amplitude * fade;
	const int count = static_cast<int>(static_cast<float>(data.PointsDensity) * length / 2);
	_line->Points.resize(count < 2 ? 0 : static_cast<std::size_t>(count));
	for (std::size_t i = 0; i < _line->Points.size(); ++i)
	{
		const float part = static_cast<float>(i) / static_cast<float>(count);
		Vector3& point = _line->Points[i] = Mix(from, to, part);
		const float wave = data.WaveFrequency * data.WaveFrequencyFadeFactor.Evaluate(part);
		if (amplitude <= 0.05f || wave == 0)
			continue;
		const float angle = (length * (1 - part) + _shift) / wave;
		point += above * (amplitude * data.WaveVerticalAmplitudeFadeFactor.Evaluate(part) * Sin((angle + _verticalPhase) * Pi))
			+ aside * (amplitude * data.WaveHorizontalAmplitudeFadeFactor.Evaluate(part) * Sin((angle + _horizontalPhase) * Pi));
	}
}

} // namespace rooftop

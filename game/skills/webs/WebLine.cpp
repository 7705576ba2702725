/*
 * Computes a web's look for one moment, from a state and the part of it that has passed. Draw sets
 * the line's transparency, width and end, then lays out its points and poses the cone at that same
 * end. Create must come first, since the line is used without a check; the random values from
 * Shake stay the same between draws, so the waves don't jump from frame to frame.
 */
#include "game/skills/webs/WebLine.h"

#include "base/random/RandomUtility.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/skills/MathWebConfig.h"
#include "game/skills/webs/WebConeEffect.h"

namespace rooftop {

void WebLine::Create(SceneObject& object)
{
	_line = &object.FindOrAdd<LineRenderer>();
	_cone = object.FindInChildren<WebConeEffect>();
}

void WebLine::Shake(const MathWebData* data)
{
	_shift = RandomUtility::GetRandom(Vector2(0, 1));
	// With equal phases the wave lies in one slanted plane; with different ones the two directions
	// are a quarter turn apart and the line coils.
	_verticalPhase = RandomUtility::GetRandom(2) == 0 ? 0 : 0.5f;
	_horizontalPhase = RandomUtility::GetRandom(2) == 0 ? 0 : 0.5f;
	if (data)
		_amplitude = RandomUtility::GetRandom(data->WaveAmplitude);
}

void WebLine::Hide()
{
	_line->StartColor.a = _line->EndColor.a = 0;
	if (_cone)
		_cone->Object().SetActive(false);
}

void WebLine::Draw(WebState state, const MathWebData& data, float part, float duration, const Vector3& from, Vector3 to)
{
	float alpha = 1, settled = part;
	// Leaves room for the cone, whose base is at the line's end. With 10 m and a cone of 1 m, a
	// web that is half grown reaches 4.5 m.
	if (_cone)
		to -= (to - from).Normalized() * _cone->ConeHeight;
	if (state == WebState::Spawn)
	{
		to = Mix(from, to, part);
		alpha = part;
		settled = 0;
	}
	else if (state == WebState::Destroy)
		alpha = settled = 1 - part;
	_line->StartColor.a = _line->EndColor.a = alpha;
	// With a ScaleWidth of 0.8 the factor is 1 while the web grows, 0.8 once it has settled, and
	// 0.9 halfway through its fall.
	_line->WidthMultiplier = (settled * (ScaleWidth - 1) + 1) * data.Thickness;
	DrawLine(data, from, to, data.SpawnFadeFactor.Evaluate(state == WebState::Spawned ? 1 : part));
	if (_cone)
		DrawCone(state, part, duration, from, to);
}

// The cone has its full size when the line sticks.
void WebLine::DrawCone(WebState state, float part, float duration, const Vector3& from, const Vector3& to)
{
	_cone->SetPosition(to, to - from);
	// Seconds until the line sticks. With a duration of 0.5, a part of 0.9 leaves 0.05; if the
	// cone takes 0.1, it is half grown. Before its time comes, the cone is only moved.
	const float left = (1 - part) * duration;
	if (state == WebState::Destroy)
		_cone->Despawn(part);
	else if (state == WebState::Spawned)
		_cone->Spawn(1);
	else if (left <= _cone->AnimationDuration)
		_cone->Spawn(_cone->AnimationDuration > 0 ? 1 - left / _cone->AnimationDuration : 1);
}

void WebLine::DrawLine(const MathWebData& data, const Vector3& from, const Vector3& to, float fade)
{
	const Vector3 way = (to - from).Normalized();
	// Not normalized, so the waves shrink as the line gets steeper: at 60 degrees they are half as
	// high as on a level line.
	const Vector3 aside = {way.z, 0, -way.x}; // to the line's right; zero if the line hangs straight down
	const Vector3 above = Cross(way, aside);
	const float length = Distance(from, to), amplitude = _amplitude * fade;
	// A density of 4 over 10 m gives 20 points. Fewer than two make no line, so the list is
	// emptied.
	const int count = static_cast<int>(static_cast<float>(data.PointsDensity) * length / 2);
	_line->Points.resize(count < 2 ? 0 : static_cast<std::size_t>(count));
	for (std::size_t i = 0; i < _line->Points.size(); ++i)
	{
		const float part = static_cast<float>(i) / static_cast<float>(count);
		Vector3& point = _line->Points[i] = Mix(from, to, part);
		if (amplitude <= 0.05f)
			continue;
		const float wave = data.WaveFrequency * data.WaveFrequencyFadeFactor.Evaluate(part);
		// The angle below is divided by this.
		if (wave == 0)
			continue;
		const float angle = (length * (1 - part) + _shift) / wave;
		point += above * (amplitude * data.WaveVerticalAmplitudeFadeFactor.Evaluate(part) * Sin((angle + _verticalPhase) * Pi))
			+ aside * (amplitude * data.WaveHorizontalAmplitudeFadeFactor.Evaluate(part) * Sin((angle + _horizontalPhase) * Pi));
	}
}

} // namespace rooftop

#pragma once

#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

class LineRenderer;
class SceneObject;
class WebConeEffect;
struct MathWebData;

enum class WebState
{
	None,
	Spawn,   // the web grows
	Destroy, // the web falls and fades
	Spawned,
};
ENUM(WebState, None, Spawn, Destroy, Spawned)

// How a web looks: a line that waves while it grows, then hangs straight, and a cone where it sticks, if its object has one.
class WebLine
{
public:
	float ScaleWidth = 0.8f; // the line's width when it has settled

	void Create(SceneObject& object);

	// Draws new random waves.
	void Shake(const MathWebData* data);

	// Shows the web at any moment of a state: `part` is from 0 to 1, `duration` the state's length in seconds.
	void Draw(WebState state, const MathWebData& data, float part, float duration, const Vector3& from, Vector3 to);
	void Hide();

private:
	void DrawLine(const MathWebData& data, const Vector3& from, const Vector3& to, float fade);
	void DrawCone(WebState state, float part, float duration, const Vector3& from, const Vector3& to);

	LineRenderer* _line = nullptr;
	WebConeEffect* _cone = nullptr;
	float _shift = 0;
	float _amplitude = 0;
	float _verticalPhase = 0;
	float _horizontalPhase = 0;
};

} // namespace rooftop

#pragma once

#include "base/maths/Color.h"
#include "base/maths/Vector3.h"

#include <vector>

namespace rooftop {

struct Quaternion;

// Lines that testers may see in the world besides the game itself. Nothing is drawn here, so the lines are kept.
class Gizmos
{
public:
	struct Line
	{
		std::vector<Vector3> Points;
		rooftop::Color Color;
		double End; // in the game's time
	};

	static Gizmos& Current();

	const std::vector<Line>& Lines(); // those that haven't ended yet
	void Clear() { _lines.clear(); }

	static constexpr float Forever = 1e9f; // seconds

	void DrawLine(std::vector<Vector3> points, const Color& color, float duration = Forever);

	// The ellipse faces the direction in which the rotation looks.
	void DrawEllipse(const Vector3& position, const Quaternion& lookRotation, float radiusX, float radiusY, int segments,
		const Color& color, float duration = Forever);
	void DrawSphere(const Vector3& center, float radius, const Color& color);
	void DrawBox(const Vector3& center, const Vector3& size, const Color& color); // upright

private:
	std::vector<Line> _lines;
};

// A component that shows what its object stands for, when testers ask.
class IGizmo
{
public:
	virtual ~IGizmo() = default;

	virtual void Draw(Gizmos& gizmos) const = 0;
};

} // namespace rooftop

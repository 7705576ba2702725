/*
 * Turns shapes into lines of points and keeps them with the time at which they end. Spheres are
 * built from ellipses, and ellipses and boxes from `DrawLine`, which is the one place where lines
 * are added. The components at the end draw into the same list through `IGizmo`.
 */
#include "studio/rendering/Gizmos.h"

#include "base/Context.h"
#include "base/maths/Quaternion.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/SceneObject.h"
#include "studio/maths/MathUtilities.h"

namespace rooftop {

Gizmos& Gizmos::Current() { return Context::Current().Get<Gizmos>(); }

const std::vector<Gizmos::Line>& Gizmos::Lines()
{
	// A line that ends exactly now is kept, so one with a duration of 0 can still be seen at the
	// time it was drawn.
	std::erase_if(_lines, [now = FrameLoop::Current().Time().Time()](const Line& line) { return line.End < now; });
	return _lines;
}

void Gizmos::DrawLine(std::vector<Vector3> points, const Color& color, float duration)
{
	if (duration < Forever)
		Lines(); // forgets those that have ended, or a trail would grow for ever
	_lines.push_back({std::move(points), color, FrameLoop::Current().Time().Time() + duration});
}

void Gizmos::DrawEllipse(const Vector3& position, const Quaternion& lookRotation, float radiusX, float radiusY, int segments,
	const Color& color, float duration)
{
	std::vector<Vector3> points;
	// Runs up to and including `segments` to close the curve: 24 segments give 25 points, 15
	// degrees apart, the last at 360.
	for (int i = 0; i <= segments; ++i)
	{
		const float angle = 360.0f * static_cast<float>(i) / static_cast<float>(segments);
		points.push_back(position + lookRotation * MathUtilities::GetEllipsePoint(radiusX, radiusY, angle));
	}
	// With 0 segments there is a single point, with a negative number none; neither makes a line.
	if (points.size() > 1)
		DrawLine(std::move(points), color, duration);
}

void Gizmos::DrawSphere(const Vector3& center, float radius, const Color& color)
{
	// Three circles at right angles to each other, each facing along another axis.
	for (const Vector3& angles : {Vector3{}, Vector3{90, 0, 0}, Vector3{0, 90, 0}})
		DrawEllipse(center, Quaternion::FromEuler(angles), radius, radius, 24, color);
}

void Gizmos::DrawBox(const Vector3& center, const Vector3& size, const Color& color)
{
	// Takes signs and gives a corner: with a size of 4 along x, -1 lies 2 before the center and 1
	// lies 2 beyond it.
	const auto corner = [&](float x, float y, float z) { return center + Vector3{size.x * x, size.y * y, size.z * z} * 0.5f; };
	// The bottom and the top are closed loops, so their first corner comes again as the fifth
	// point. The four upright edges follow, which makes six lines in all.
	for (float y : {-1.0f, 1.0f})
		DrawLine({corner(-1, y, -1), corner(1, y, -1), corner(1, y, 1), corner(-1, y, 1), corner(-1, y, -1)}, color);
	for (float x : {-1.0f, 1.0f})
		for (float z : {-1.0f, 1.0f})
			DrawLine({corner(x, -1, z), corner(x, 1, z)}, color);
}

namespace {

// Marks the box of the object's collider. The drawn box stays upright even if the object is turned.
class BoxColliderStageDrawer final : public Component, public IGizmo
{
public:
	void Draw(Gizmos& gizmos) const override
	{
		// The line has no duration, so it stays until `Clear`; drawing again without that adds a
		// second box.
		if (const auto* box = Object().Find<BoxCollider>())
			gizmos.DrawBox(Object().Position() + box->Center, box->Size, {1, 0.92156863f, 0.015686275f, 1});
	}

	DESCRIBED(BoxColliderStageDrawer)
};

// Marks the bone that all others of a skeleton hang on.
class RootGizmo final : public Component, public IGizmo
{
public:
	void Draw(Gizmos& gizmos) const override
	{
		// An object without a child of this name draws nothing.
		if (const SceneObject* root = Object().FindChild("Root"))
			gizmos.DrawSphere(root->Position(), 0.3f, {0.44f, 0.58f, 1, 1});
	}

	DESCRIBED(RootGizmo)
};

} // namespace

DESCRIBE_DERIVED(BoxColliderStageDrawer, Component)
DESCRIBE_DERIVED(RootGizmo, Component)

} // namespace rooftop

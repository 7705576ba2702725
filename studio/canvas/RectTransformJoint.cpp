/*
 * Finds the point on the anchor's border that belongs to an angle and moves the connected
 * rectangle there. CalculateAngle must run before Connect, which reads the angle. With
 * LookFromCenter the angle is replaced each time, so a value from UpdateAngle lasts only without
 * it.
 */
#include "studio/canvas/RectTransformJoint.h"

#include "engine/canvas/Rectangle.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/SceneObject.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(RectTransformJoint, Component, DefaultAngle, RotateConnected, LookFromCenter, Anchor,
	ConnectedRect, Angle)

void RectTransformJoint::Init()
{
	CalculateAngle();
	Connect();
}

void RectTransformJoint::Update()
{
	if (ConnectedRect && Anchor)
		Init();
}

void RectTransformJoint::CalculateAngle()
{
	if (!LookFromCenter)
		return;
	const Screen& screen = Screen::Current();
	const Vector3 center = Vector3(screen.Width / 2, screen.Height / 2, 0);
	const Vector3 direction = (center - Anchor->Object().Position()).Normalized();
	// Passing x before y measures clockwise from the top: straight up gives 0, right gives 90 and
	// left gives -90.
	Angle = DefaultAngle + Atan2(direction.x, direction.y) * DegreesPerRadian;
}

void RectTransformJoint::Connect() const
{
	const Vector2 place = Anchor->ToScreen(Vector2Utility::GetPointOnRect(Anchor->Area(), Angle));
	SceneObject& connected = ConnectedRect->Object();
	connected.SetPosition({place.x, place.y, Anchor->Object().Position().z});
	// Rotation about z runs counterclockwise, so the clockwise angle is turned round: 90 becomes
	// 270.
	if (RotateConnected)
		connected.SetRotation(Quaternion::FromEuler({0, 0, 360 - Angle}));
}

} // namespace rooftop

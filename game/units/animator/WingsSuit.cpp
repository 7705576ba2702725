/*
 * Bends the bones of the wings between three poses by the direction of flight, and fades the
 * trails and particles of each wing by its power. WhenCreated has to run first: it turns the poses
 * into rotations and takes the colours and emission at full power from the first entries of the
 * left wing, for both wings. Later calls scale these saved values and not the current ones, so a
 * trail that was faded out can come back.
 */
#include "game/units/animator/WingsSuit.h"

#include "engine/rendering/ParticleSystem.h"
#include "engine/rendering/TrailRenderer.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(WingsPose, BoneRotations)
DESCRIBE(WingTrails, Trails, Particles)
DESCRIBE_DERIVED(WingsSuit, Component, AttackAngle, Bones, GlidingPose, AttackUpPose, AttackDownPose, CurveAlphaProgress,
	LeftWing, RightWing)

void WingsSuit::WhenCreated()
{
	// The poses are read before SetTilt turns any bone, because missing entries are filled from
	// the bones' present rotations.
	_gliding = Read(GlidingPose);
	_up = Read(AttackUpPose);
	_down = Read(AttackDownPose);
	if (!LeftWing.Trails.IsEmpty() && LeftWing.Trails[0])
		_colors = LeftWing.Trails[0]->Colors;
	if (!LeftWing.Particles.IsEmpty() && LeftWing.Particles[0])
		_emission = LeftWing.Particles[0]->Emission.Max;
	for (const WingTrails* wing : {&LeftWing, &RightWing})
		for (const Ref<TrailRenderer>& trail : wing->Trails)
			if (trail)
				trail->Colors = _colors;
	SetRightTrailPower(0);
	SetLeftTrailPower(0);
}

// Bones that the pose leaves out keep their rotation.
WingsSuit::Pose WingsSuit::Read(const WingsPose& pose) const
{
	Pose rotations;
	for (int i = 0; i < Bones.Count(); ++i)
		rotations.push_back(i < pose.BoneRotations.Count() ? Quaternion::FromEuler(pose.BoneRotations[i])
			: Bones[i] ? Bones[i]->LocalRotation() : Quaternion::Identity);
	return rotations;
}

void WingsSuit::SetTilt(const Vector3& forward)
{
	// Level flight is 90 degrees from up and gives 0. Climbing by 30 degrees gives (90 - 60) / 45,
	// two thirds of the way to the upper pose; diving by 45 gives -1, the lower pose in full.
	const float rise = AttackAngle == 0 ? 0 : (90 - Angle(forward, Vector3::Up)) / AttackAngle;
	const Pose& bent = rise > 0 ? _up : _down;
	// The poses have one rotation for each bone there was at creation, so Bones mustn't get
	// shorter later.
	for (std::size_t i = 0; i < _gliding.size(); ++i)
		if (SceneObject* bone = Bones[static_cast<int>(i)].Get())
			bone->SetLocalRotation(Lerp(_gliding[i], bent[i], std::abs(rise)));
}

void WingsSuit::SetLeftTrailPower(float power)
{
	_leftPower = power;
	Show(LeftWing, power);
}

void WingsSuit::SetRightTrailPower(float power)
{
	_rightPower = power;
	Show(RightWing, power);
}

void WingsSuit::Show(const WingTrails& wing, float power)
{
	const float part = CurveAlphaProgress.Evaluate(power);
	// The keys can share an index because WhenCreated gave every trail the same colours.
	for (const Ref<TrailRenderer>& trail : wing.Trails)
		if (trail)
			for (int i = 0; i < _colors.AlphaKeys.Count(); ++i)
				trail->Colors.AlphaKeys[i].Alpha = _colors.AlphaKeys[i].Alpha * part;
	for (const Ref<ParticleSystem>& particles : wing.Particles)
		if (particles)
			particles->Emission = part * _emission;
}

} // namespace rooftop

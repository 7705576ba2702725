#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Gradient.h"
#include "base/maths/Quaternion.h"
#include "engine/scene/Component.h"
#include "game/units/IWingsSuit.h"

#include <vector>

namespace rooftop {

class ParticleSystem;
class TrailRenderer;

// How each bone of the wings is turned: degrees.
struct WingsPose
{
	List<Vector3> BoneRotations = Empty;

	DESCRIBED(WingsPose)
};

// The trails of air behind a wing.
struct WingTrails
{
	List<Ref<TrailRenderer>> Trails = Empty;
	List<Ref<ParticleSystem>> Particles = Empty;

	DESCRIBED(WingTrails)
};

// Wings that bend with the way that the hero flies, and have trails of air behind them.
class WingsSuit final : public Component, public IWingsSuit
{
public:
	float AttackAngle = 45; // degrees above or below the horizon at which they are bent in full
	List<Ref<SceneObject>> Bones = Empty;
	WingsPose GlidingPose, AttackUpPose, AttackDownPose;
	Curve CurveAlphaProgress = Curve::Steady(); // how clearly the trails are seen, by their power
	WingTrails LeftWing, RightWing;

	void SetTilt(const Vector3& forward) override;
	float LeftTrailPower() const override { return _leftPower; }
	void SetLeftTrailPower(float power) override;
	float RightTrailPower() const override { return _rightPower; }
	void SetRightTrailPower(float power) override;

	void WhenCreated() override;

	DESCRIBED(WingsSuit)

private:
	using Pose = std::vector<Quaternion>;

	Pose Read(const WingsPose& pose) const;
	void Show(const WingTrails& wing, float power);

	Pose _gliding, _up, _down;
	Gradient _colors; // the colours of a trail at full power
	float _emission = 0;
	float _leftPower = 0;
	float _rightPower = 0;
};

} // namespace rooftop

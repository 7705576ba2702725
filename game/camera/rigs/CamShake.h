#pragma once

#include "base/maths/Curve.h"
#include "engine/flow/Flows.h"
#include "engine/scene/Component.h"

namespace rooftop {

class FreeLookCamera;
struct CameraNoise;

// Makes a rig tremble for a moment, one at a time: the last one counts.
class CamShake : public Component
{
public:
	Curve AmplitudeCurve; // from 0 to 1, the beginning and the end of the shake
	float Time = 0.5f;    // seconds, if nobody says how long
	float BaseScale = 2;
	bool UseBaseFrequency = false; // if false, harder shakes are also faster
	float BaseFrequency = 2;
	Ref<FreeLookCamera> VirtualCamera;

	void Shake(float intensity) { Shake(intensity, Time); }
	void Shake(float intensity, float duration); // does nothing unless both are above 0

	DESCRIBED(CamShake)

private:
	Flow<> Tremble(float amplitude, float duration);
	void SetNoise(const CameraNoise& noise);

	rooftop::Flows _shake{*this};
};

} // namespace rooftop

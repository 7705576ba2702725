/*
 * Shakes the engine's camera by writing the same noise to its rigs in each frame, with a strength
 * that follows a curve, and clears the noise at the end.
 */
#include "game/camera/rigs/CamShake.h"

#include "engine/cameras/FreeLookCamera.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(CamShake, Component, AmplitudeCurve, Time, BaseScale, UseBaseFrequency, BaseFrequency, VirtualCamera)

void CamShake::Shake(float intensity, float duration)
{
	if (intensity <= 0 || duration <= 0)
		return;
	_shake.Stop();
	_shake.Start(Tremble(BaseScale * intensity, duration));
}

Flow<> CamShake::Tremble(float amplitude, float duration)
{
	// With a `BaseScale` of 2, an intensity of 1.5 gives 3 as the amplitude and, without the base
	// frequency, as the frequency too. The curve changes only the amplitude.
	const float frequency = UseBaseFrequency ? BaseFrequency : amplitude;
	const Clock& clock = FrameLoop::Current().Time();
	for (float time = 0; time < duration; time += clock.DeltaTime())
	{
		SetNoise({.Amplitude = amplitude * AmplitudeCurve.Evaluate(time / duration), .Frequency = frequency});
		co_await NextFrame();
	}
	SetNoise({});
}

void CamShake::SetNoise(const CameraNoise& noise)
{
	if (VirtualCamera)
		for (CameraRig* rig : VirtualCamera->Rigs())
			rig->Noise = noise;
}

} // namespace rooftop

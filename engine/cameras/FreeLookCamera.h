#pragma once

#include "engine/cameras/CameraAxis.h"
#include "engine/cameras/VirtualCamera.h"

#include <array>

namespace rooftop {

// A circle around what a camera follows.
struct CameraOrbit
{
	float Height = 0;
	float Radius = 0;

	friend bool operator==(const CameraOrbit&, const CameraOrbit&) = default;

	DESCRIBED(CameraOrbit)
};

struct CameraOrbits
{
	CameraOrbit Top = {4, 2};
	CameraOrbit Middle = {2, 4};
	CameraOrbit Bottom = {0.5f, 2};

	friend bool operator==(const CameraOrbits&, const CameraOrbits&) = default;

	DESCRIBED(CameraOrbits)
};

// Trembling: by about so many degrees, so many times a second.
struct CameraNoise
{
	float Amplitude = 0;
	float Frequency = 0;

	DESCRIBED(CameraNoise)
};

// How the camera behaves on one of its orbits. Between two orbits their values are mixed.
struct CameraRig
{
	Vector3 Damping; // seconds to catch up with what it follows: to the side, upwards and forwards
	CameraNoise Noise;

	DESCRIBED(CameraRig)
};

// Goes around what it follows on three orbits and anywhere between them.
class FreeLookCamera : public VirtualCamera
{
public:
	// Its heading, as in the world, and its height: 0 is the lowest orbit, 1 the top.
	CameraAxis Horizontal = {.Speed = 180, .Min = -180, .Max = 180, .IsRing = true};
	CameraAxis Vertical = {.Value = 0.5f, .Speed = 1};

	// Whoever shares them may change them at any time.
	std::shared_ptr<const CameraOrbits> Orbits = std::make_shared<CameraOrbits>();

	CameraRig TopRig;
	CameraRig MiddleRig;
	CameraRig BottomRig;
	std::array<CameraRig*, 3> Rigs() { return {&TopRig, &MiddleRig, &BottomRig}; }

	// Some time after the last input it goes back behind what it follows.
	bool IsRecentering = false;
	float RecenteringDelay = 1;
	float RecenteringTime = 2;

	CameraView View() const override;

	DESCRIBED(FreeLookCamera)

protected:
	void Move(float seconds, bool isCut) override;

private:
	// The values for its present height.
	CameraRig Rig() const;
	CameraOrbit Orbit() const;

	void Recenter(float seconds);

	Vector3 _followed;
	float _idleTime = 0;
	float _noisePhase = 0;
};

} // namespace rooftop

#pragma once

#include "base/maths/Color.h"
#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

class SkinnedMeshRenderer;

// Each particle draws its value between the two; a constant is the same twice.
template<class T>
struct Between
{
	T Min{};
	T Max{};

	Between() = default;
	Between(const T& constant) : Min(constant), Max(constant) {}
	Between(const T& min, const T& max) : Min(min), Max(max) {}

	friend bool operator==(const Between&, const Between&) = default;
};

// A cloud of particles as it is told to be. None of them exists here; whoever wants to know what would be
// seen reads the settings and whether it plays.
class ParticleSystem : public Component
{
public:
	float Duration = 5; // seconds
	bool IsLooping = true;
	bool PlaysWhenEnabled = true;
	Between<float> Lifetime = 5.0f;
	Between<float> Speed = 5.0f;
	Between<Vector3> Size = Vector3::One;
	Between<Color> StartColor = Color{1, 1, 1, 1};
	Between<float> Emission = 10.0f; // particles a second
	Ref<SkinnedMeshRenderer> Shape;  // it sends them out from this mesh; by default from a point

	// Plays from its beginning, with all systems below it.
	void Play();

	// Stops at once, with all systems below it. The particles that it had sent out are gone.
	void Stop();

	// True until it is stopped or has sent out its last particle.
	bool IsPlaying() const;

	void WhenEnabled() override;
	void WhenDisabled() override { _isStarted = false; }

	DESCRIBED(ParticleSystem)

private:
	bool _isStarted = false;
	double _startTime = 0;
};

} // namespace rooftop

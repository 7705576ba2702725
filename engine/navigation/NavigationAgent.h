#pragma once

#include "engine/navigation/NavigationPath.h"
#include "engine/navigation/WayFinder.h"
#include "engine/scene/Component.h"

#include <source_location>

namespace rooftop {

// Walks its object to wherever it is sent. It keeps a position of its own on the ground, and its object
// follows that as long as it is asked to.
class NavigationAgent : public Component
{
public:
	using Caller = std::source_location;

	float Speed = 3.5f;         // metres a second
	float AngularSpeed = 120;   // degrees a second
	float StoppingDistance = 0; // how far from its destination it stands still
	float Radius = 0.5f;        // for whoever asks how wide it is; its paths keep away from walls by the settings' `AgentRadius`
	AreaMask Areas = AreaMask::Everything; // where its paths lead; it may stand anywhere
	bool UpdatesPosition = true; // whether its object follows it
	bool UpdatesRotation = true; // whether its object turns to where it goes
	bool IsStopped = false;      // it keeps its path

	// It looks for the path in its next update, however often it is sent until then.
	void SetDestination(const Vector3& destination, Caller caller = Caller::current());
	const Vector3& Destination() const { return _destination; }
	bool IsPathPending() const { return _isPathPending; }
	PathStatus Status() const { return _path.Status; }
	void ResetPath();

	// The length of the path that is left; 0 without a path.
	float RemainingDistance() const;

	// Puts the agent and its object there at once, without a path. False if there is no ground.
	bool Warp(const Vector3& position, Caller caller = Caller::current());

	// Pushes the agent out of somebody's way, as far as its areas reach. It goes on from there.
	void Push(const Vector3& way);

	// Where the agent is on the ground, whether its object follows or not.
	const Vector3& NextPosition() const { return _ground.Position; }
	void SetNextPosition(const Vector3& position, Caller caller = Caller::current());
	bool IsOnMesh() const { return static_cast<bool>(_ground); }

	void WhenEnabled() override;
	void Update() override;
	void WhenDisabled() override;

	DESCRIBED(NavigationAgent)

private:
	void FindGround(const Vector3& position);
	void Walk(float way);
	void MoveObject(const Vector3& before, float seconds);

	std::shared_ptr<WayFinder> _ways; // the mesh that its ground belongs to
	GroundPoint _ground;
	Vector3 _destination;
	NavigationPath _path;
	std::size_t _nextCorner = 0;
	bool _isPathPending = false;
};

} // namespace rooftop

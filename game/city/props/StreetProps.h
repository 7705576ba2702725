#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "game/audio/SoundKey.h"
#include "game/units/IDamagable.h"

#include <functional>
#include <vector>

namespace rooftop {

class BoxCollider;
class IPlayerProvider;
class LineRenderer;
struct Material;

// Turns its object by a quarter each second.
class Rotator : public Component
{
public:
	void Update() override;

	DESCRIBED(Rotator)
};

// An arc between two things, drawn anew twenty times a second.
class ElectricLine : public Component
{
public:
	Ref<SceneObject> StartPoint;
	Ref<SceneObject> EndPoint;
	std::shared_ptr<const Material> ElectricMat;
	int PointCount = 0;
	float RandomValue = 0;   // metres that each point lies off at most, seen from the one before
	float ScrollSpeed = 0.5f;

	void WhenCreated() override;
	void Update() override;

	DESCRIBED(ElectricLine)

private:
	LineRenderer* _line = nullptr; // on the same object
	Vector3 _step;
	float _timer = 0;
};

// Tells its shader where the player is, and the square of his distance from its lower edge.
class BarrierController : public Component
{
public:
	void Construct(const IPlayerProvider& player) { _player = &player; }
	void WhenCreated() override;
	void Update() override;

	DESCRIBED(BarrierController)

private:
	const IPlayerProvider* _player = nullptr;
	std::vector<Vector3> _lowestVertices;
};

// Breaks when it is hit, and may leave something behind.
class BreakableObject : public Component, public IDamagable
{
public:
	SoundKey HitSFX;
	std::shared_ptr<const SceneObject> DestroyedGO; // takes its place; may be missing, and so may the item
	bool OrientToImpactDir = false;                 // if true, that looks to higher z if hit from higher x, else to lower z
	std::shared_ptr<const SceneObject> SpawnItem;
	float SpawnChance = 100;                        // in per cent
	bool DestroyOnHit = false;

	void Construct(Container& services) { _services = &services; }
	void WhenCreated() override;
	void TakeHit(const std::shared_ptr<DamageObject>& damage) override;

	DESCRIBED(BreakableObject)

private:
	Container* _services = nullptr; // what it leaves behind may need them
};

// Tells when the player leaves it towards lower x.
class TriggerWall : public Component
{
public:
	void InitCollider(const Vector3& size, bool isTrigger);
	void SetAction(std::function<void()> exitAction) { _exitAction = std::move(exitAction); }
	void WhenTriggerLeft(Collider& other) override;

	DESCRIBED(TriggerWall)

private:
	std::function<void()> _exitAction;
};

} // namespace rooftop

#pragma once

#include "engine/scene/Component.h"

#include <string>

namespace rooftop {

class Animator;
class CapsuleCollider;
class CityCrowdUnitStateMachine;
class IPlayerProvider;
class IUnit;
class NavigationAgent;
struct CityCrowdUnitConfiguration;
struct Vector3;

// A passer-by. He strolls about, greets the player, watches his fights from afar, runs from his enemies and staggers when
// he is run into. What he does is a state; all of them share what stands here.
class CityCrowdUnit : public Component
{
public:
	Ref<rooftop::Animator> Animator;
	Ref<NavigationAgent> Agent;
	Ref<CapsuleCollider> Collider;

	bool HasEnemyNearby = false;       // until he has run away
	Ref<SceneObject> ClosestEnemy;     // from whom he runs
	bool IsWatching = false;           // he watches a fight
	bool IsCollidedWithPlayer = false;
	float SqrDistanceToPlayer = 0;     // seen from above

	CityCrowdUnit();
	~CityCrowdUnit() override;

	void SetConfiguration(std::shared_ptr<const CityCrowdUnitConfiguration> configuration);
	const CityCrowdUnitConfiguration& Configuration() const { return *_configuration; }

	// `Initialize` lets him appear and go about his business. After `Hide` nobody sees him.
	void Initialize(const Vector3& position, const IPlayerProvider& players);
	void Hide();

	// The full update comes in every fourth frame, the light one between two of them. Nothing happens without a player.
	void OnUpdate();
	void OnLightUpdate();

	// Only to be called while one of these updates runs.
	IUnit& Player() const;

	std::string DebugState() const; // the class of the state that he is in

	void WhenHitByCharacter(CharacterController& character) override;

	DESCRIBED(CityCrowdUnit)

private:
	std::shared_ptr<const CityCrowdUnitConfiguration> _configuration;
	std::unique_ptr<CityCrowdUnitStateMachine> _stateMachine;
	const IPlayerProvider* _players = nullptr;
};

} // namespace rooftop

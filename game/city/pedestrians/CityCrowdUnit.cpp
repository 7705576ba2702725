/*
 * Connects the scene object of a passer-by with his state machine. SetConfiguration has to come
 * first, because it creates the machine that Hide and the updates use. Initialize then shows him,
 * and from there on each update looks for a player before it lets the machine run. A hit only
 * leaves a flag for the machine to find.
 */
#include "game/city/pedestrians/CityCrowdUnit.h"

#include "base/AssertUtils.h"
#include "engine/animation/Animator.h"
#include "engine/assets/ContentRule.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/city/CityCrowdConfiguration.h"
#include "game/city/pedestrians/CityCrowdUnitStateMachine.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(CityCrowdUnit, Component, Animator, Agent, Collider)
RULE(CityCrowdUnit, Animator, Needed())
RULE(CityCrowdUnit, Agent, Needed())
RULE(CityCrowdUnit, Collider, Needed())

CityCrowdUnit::CityCrowdUnit() = default;
// The header only declares the state machine, and unique_ptr needs the full type to delete it, so
// this cannot move there.
CityCrowdUnit::~CityCrowdUnit() = default;

void CityCrowdUnit::SetConfiguration(std::shared_ptr<const CityCrowdUnitConfiguration> configuration)
{
	_configuration = std::move(configuration);
	Agent->AngularSpeed = _configuration->AngularSpeed;
	Collider->Radius = _configuration->CollisionRadius;
	_stateMachine = std::make_unique<CityCrowdUnitStateMachine>(*this);
}

// Does not touch the machine, which stands in its empty state after SetConfiguration or Hide; the
// updates lead him out of it.
void CityCrowdUnit::Initialize(const Vector3& position, const IPlayerProvider& players)
{
	_players = &players;
	HasEnemyNearby = IsCollidedWithPlayer = false;
	Object().SetPosition(position);
	Object().SetActive(true);
}

void CityCrowdUnit::Hide()
{
	_stateMachine->End();
	Object().SetActive(false);
}

void CityCrowdUnit::OnUpdate()
{
	const IUnit* player = _players->Player();
	if (!player)
		return;
	const Vector3 way = player->Body().Position() - Object().Position();
	// Has to be fresh before the machine runs, since its conditions read it. A player 3 metres off
	// along x, 4 along z and 10 higher gives 25.
	SqrDistanceToPlayer = Vector2Utility::SetYAxis(way, 0).SquaredLength();
	_stateMachine->OnUpdate();
}

void CityCrowdUnit::OnLightUpdate()
{
	if (_players->Player())
		_stateMachine->OnLightUpdate();
}

IUnit& CityCrowdUnit::Player() const { return *_players->Player(); }

std::string CityCrowdUnit::DebugState() const { return _stateMachine->ToString(); }

void CityCrowdUnit::WhenHitByCharacter(CharacterController& character)
{
	if (character.Object().Layer() == Layers::Current().Find(LayerName::Player))
		IsCollidedWithPlayer = true;
}

} // namespace rooftop

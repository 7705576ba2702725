/*
 * Moves and draws small things in the street and lets them react to the player or to hits. The
 * components are independent of each other. The rotator, the electric line and the barrier work
 * anew in each frame, the latter two from what they prepared on creation; the breakable object and
 * the trigger wall wait until they are hit or left.
 */
#include "game/city/props/StreetProps.h"

#include "base/Errors.h"
#include "base/container/Container.h"
#include "base/random/Random.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/rendering/Material.h"
#include "engine/rendering/Mesh.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/DamageObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

DESCRIBE_DERIVED(Rotator, Component)
DESCRIBE_DERIVED(ElectricLine, Component, StartPoint, EndPoint, ElectricMat, PointCount, RandomValue, ScrollSpeed)
DESCRIBE_DERIVED(BarrierController, Component)
DESCRIBE_DERIVED(BreakableObject, Component, HitSFX, DestroyedGO, OrientToImpactDir, SpawnItem, SpawnChance, DestroyOnHit)
DESCRIBE_DERIVED(TriggerWall, Component)

namespace {

constexpr float QuarterTurn = 90;
constexpr float ArcWidth = 0.1f;
constexpr float ArcDuration = 0.05f;
constexpr Vector3 ItemLeap{0, 8, 0};

const ShaderProperty MainTexture("_MainTex");
const ShaderProperty ClosestDistance("_ClosestDistance");
const ShaderProperty PlayerPosition("_Position");

} // namespace

void Rotator::Update()
{
	const float degrees = QuarterTurn * FrameTime();
	Object().SetLocalRotation(Object().LocalRotation() * Quaternion::FromAxis(Vector3::Up, degrees));
}

// --- ElectricLine

void ElectricLine::WhenCreated()
{
	_line = &Object().Add<LineRenderer>();
	_line->WidthMultiplier = ArcWidth;
	// At least two points are needed, because Update writes the first and the last one separately
	// and the step below divides by their number.
	_line->Points.resize(static_cast<std::size_t>(std::max(PointCount, 2)));
	_line->Materials.Add(ElectricMat);
	// Leads from the end back to the start, which is why Update subtracts it.
	_step = (StartPoint->Position() - EndPoint->Position()) / static_cast<float>(_line->Points.size());
}

void ElectricLine::Update()
{
	const Clock& time = FrameLoop::Current().Time();
	_line->Points.front() = StartPoint->Position();
	_line->Points.back() = EndPoint->Position();
	_line->OwnMaterial().TextureOffsets[MainTexture] = {static_cast<float>(time.Time()) * ScrollSpeed, 0};
	_timer += time.DeltaTime();
	// The ends and the texture have moved by now, as they do in each frame; only the points
	// between them wait. With frames of 0.02 seconds the timer passes 0.05 at 0.06, so they change
	// in every third frame.
	if (_timer <= ArcDuration)
		return;
	_timer = 0;
	Random& chance = Random::OfEngine();
	const auto aside = [&] { return chance.NextFloat(-RandomValue, RandomValue); };
	Vector3 point = StartPoint->Position();
	for (std::size_t i = 1; i + 1 < _line->Points.size(); ++i)
	{
		const float x = aside();
		const float y = aside();
		// The offsets add up, since the point is carried on to the next turn: with a RandomValue
		// of 0.2 the third one may be 0.6 off along each axis.
		point += {x, y, aside()};
		_line->Points[i] = point;
		point -= _step;
	}
}

// --- BarrierController

void BarrierController::WhenCreated()
{
	const auto* renderer = Object().Find<MeshRenderer>();
	if (!renderer || !renderer->Mesh)
		throw ConfigurationException("A barrier needs a MeshRenderer with a Mesh.");
	const auto& vertices = renderer->Mesh->Vertices;
	float lowest = std::numeric_limits<float>::max();
	for (const Vector3& vertex : vertices)
		lowest = std::min(lowest, vertex.y);
	// The exact comparison works because lowest was copied from one of these very vertices. They
	// stay in the space of the mesh.
	std::ranges::copy_if(
		vertices, std::back_inserter(_lowestVertices), [&](const Vector3& vertex) { return vertex.y == lowest; });
}

// Construct must have run before, since the provider is used without a check. Without a player the
// material keeps its last values.
void BarrierController::Update()
{
	const IUnit* player = _player->Player();
	if (!player)
		return;
	const Vector3 position = player->Body().Position();
	float closest = std::numeric_limits<float>::max();
	for (const Vector3& vertex : _lowestVertices)
	{
		// The object may have moved, so each vertex is brought into the world anew. Height does
		// not count: 3 metres off along x and 4 along z give 25.
		const Vector3 way = Object().World().ToOuter(vertex) - position;
		closest = std::min(closest, way.x * way.x + way.z * way.z);
	}
	Material& material = Object().Find<MeshRenderer>()->OwnMaterial();
	material.Floats[ClosestDistance] = closest;
	material.Vectors[PlayerPosition] = {position.x, position.y, position.z, 0};
}

// --- BreakableObject

void BreakableObject::WhenCreated() { Object().SetLayer(Layers::Current().Find(LayerName::DestroyableObject)); }

void BreakableObject::TakeHit(const std::shared_ptr<DamageObject>& damage)
{
	const Vector3 position = Object().Position();
	if (!HitSFX.View().empty())
		GlobalAudioPlayer::PlaySFXAtPosition(HitSFX, position);
	if (DestroyedGO)
	{
		SceneObject& rest = Scenes::Current().Instantiate(*DestroyedGO, {.Position = position});
		// Without a known inflictor the remains keep the rotation they were made with.
		if (OrientToImpactDir && damage->Inflictor)
			rest.SetRotation(Quaternion::Look(
				damage->Inflictor->Body().Position().x >= position.x ? Vector3::Forward : -Vector3::Forward));
	}
	// A SpawnChance of 30 wins against draws from 0 to 29, and one of 0 never wins. The item must
	// have a Rigidbody, since it is thrown upwards at once.
	if (SpawnItem && SpawnChance > static_cast<float>(Random::OfEngine().Next(0, 100)))
		Scenes::Current().Instantiate(*SpawnItem, {.Position = position, .Services = _services}).Find<Rigidbody>()->SetVelocity(ItemLeap);
	// If this is off, the object stays, and the next hit brings sound, remains and perhaps an item
	// once more.
	if (DestroyOnHit)
		Object().Destroy();
}

// --- TriggerWall

void TriggerWall::InitCollider(const Vector3& size, bool isTrigger)
{
	auto& wall = Object().FindOrAdd<BoxCollider>();
	wall.Size = size;
	wall.IsTrigger = isTrigger;
}

// The side is judged at the moment of leaving: with the wall at x 10, a player at 9.5 sets off the
// action, one at 10.5 does not. Calling an empty function would throw, hence the first check.
void TriggerWall::WhenTriggerLeft(Collider& other)
{
	const SceneObject& visitor = other.Object();
	if (_exitAction && visitor.Tag().View() == "Player" && visitor.Position().x < Object().Position().x)
		_exitAction();
}

} // namespace rooftop

#pragma once

#include "engine/physics/CastHit.h"
#include "engine/physics/ColliderSet.h"
#include "engine/physics/SearchFilter.h"
#include "engine/physics/Simulation.h"
#include "engine/physics/Triggers.h"
#include "engine/physics/Volume.h"
#include "engine/scene/Component.h"

#include <array>
#include <optional>
#include <span>
#include <vector>

namespace rooftop {

struct LayerPassage;

// Where a ray starts and which way it goes. A direction without length leads nowhere.
struct Ray
{
	Vector3 Origin;
	Vector3 Direction;
};

// Tells where things are and which of them may touch each other. What moved a moment ago is found at its new
// place.
//
// Answers come by distance, those of one distance by the age of their colliders; a full buffer keeps the
// first of them. A ray doesn't meet the colliders that it starts in. Anything larger does, at distance 0 and at
// the point zero.
class Physics
{
public:
	static Physics& Current();

	Physics();
	Physics(const Physics&) = delete;
	~Physics();

	// The first thing on the way. Lengths may be infinite.
	std::optional<CastHit> CastRay(const Ray& ray, float length, const SearchFilter& filter = {});
	std::optional<CastHit> CastLine(const Vector3& from, const Vector3& to, const SearchFilter& filter = {});
	std::optional<CastHit> Cast(
		const Volume& volume, const Vector3& direction, float length, const SearchFilter& filter = {});

	// All things on the way, as many as the buffer holds. The answer is the filled part of the buffer.
	std::span<CastHit> CastRay(
		std::span<CastHit> buffer, const Ray& ray, float length, const SearchFilter& filter = {});
	std::span<CastHit> Cast(std::span<CastHit> buffer, const Volume& volume, const Vector3& direction,
		float length, const SearchFilter& filter = {});

	// All colliders that overlap the volume, the oldest first. Those that only touch it don't count.
	std::span<Collider*> FindIn(
		std::span<Collider*> buffer, const Volume& volume, const SearchFilter& filter = {});
	bool IsFree(const Volume& volume, const SearchFilter& filter = {});

	// If this is off, bodies stay where they are, and nobody hears of triggers and bumps.
	bool AutoSimulation = true;

	// Whether all colliders of two layers pass through each other, also through triggers.
	void IgnoreLayers(Layer first, Layer second, bool isIgnored = true);
	bool IgnoresLayers(Layer first, Layer second) const { return !LayersMet(first).Has(second); }
	LayerMask LayersMet(Layer layer) const { return ~_ignored[static_cast<std::size_t>(layer)]; }

private:
	friend class ColliderSet;
	friend class Simulation;

	void Open(const LayerPassage& passage);
	void TellNews();
	static void Tell(const Meeting& meeting, Component::Hook hook, void (Component::*call)(Collider&));

	std::array<LayerMask, LayerCount> _ignored; // by each layer
	Simulation _simulation{_colliders};
	ColliderSet _colliders{_simulation};
	Triggers _triggers{_colliders};
	std::vector<Meeting> _news;
};

} // namespace rooftop

#pragma once

#include "engine/physics/BoxTree.h"
#include "engine/scene/LayerMask.h"

#include <vector>

namespace rooftop {

class Collider;
class Simulation;

// All running colliders and where they are. Objects may move at any time; their colliders follow as soon as
// somebody asks.
class ColliderSet
{
public:
	static ColliderSet& Current();

	explicit ColliderSet(Simulation& simulation) : _simulation(simulation) {}

	void Add(Collider& collider);
	void Remove(Collider& collider);

	// Notes that the collider or its object moved or changed.
	void NoteChange(Collider& collider);

	// The kinds by which the tree tells colliders apart.
	static constexpr BoxTree::Kinds KindsOn(LayerMask solid, LayerMask triggers)
	{
		return solid.Bits() | static_cast<BoxTree::Kinds>(triggers.Bits()) << LayerCount;
	}

	// All colliders, found by the box around each as of now.
	const BoxTree& Tree()
	{
		if (!_stale.empty())
			Follow();
		return _tree;
	}

	// The tree as of the last call of `Tree`, for those who hear that it changes.
	const BoxTree& LastTree() const { return _tree; }

	// Takes the colliders that came, moved or changed since the last call.
	void TakeUnsettled(std::vector<Collider*>& colliders);

	// Notes that the colliders of two layers now meet, or no longer do.
	void NoteChange(Layer first, Layer second);

private:
	void Follow();
	void Unsettle(Collider& collider);

	Simulation& _simulation; // hears of all that moves or leaves
	BoxTree _tree;
	int _lastNumber = 0;
	std::vector<Collider*> _stale;
	std::vector<Collider*> _unsettled;
};

} // namespace rooftop

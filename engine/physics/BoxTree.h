#pragma once

#include "base/maths/Bounds.h"

#include <array>
#include <cstdint>
#include <deque>
#include <vector>

namespace rooftop {

// Finds things by where they are. Things far away cost a search next to nothing, however many they are. The order in which
// things are found depends on their past moves; whoever needs a certain order sorts them.
class BoxTree
{
	struct Node;

public:
	using Leaf = Node*;

	// What kinds a thing is of, a bit each. Searches name the kinds that they look for, and pass by branches without any.
	using Kinds = std::uint64_t;
	static constexpr Kinds Anything = ~Kinds();

	// A box that goes in a direction of length 1.
	struct Path
	{
		Bounds Start;
		Vector3 Direction;
		float Length;
	};

	BoxTree() { _pending.reserve(64); } // so that searches ask for no memory
	BoxTree(const BoxTree&) = delete;

	Leaf Add(const Bounds& bounds, void* thing, Kinds kinds = Anything);
	void Remove(Leaf leaf);
	void Move(Leaf leaf, const Bounds& bounds, Kinds kinds = Anything);

	// Calls `visit(T&)` for all that may touch the box.
	template<class T, class Visit>
	void FindIn(const Bounds& bounds, Kinds wanted, Visit visit) const
	{
		FindIn(bounds, wanted, &visit, [](void* call, void* thing) {
			(*static_cast<Visit*>(call))(*static_cast<T*>(thing));
		});
	}

	// Calls `visit(T&, float length)` for all that may lie in the path, the nearest mostly first. `visit` answers
	// how much of the path is still of interest.
	template<class T, class Visit>
	void FindAlong(const Path& path, Kinds wanted, Visit visit) const
	{
		FindAlong(path, wanted, &visit, [](void* call, void* thing, float length) {
			return static_cast<float>((*static_cast<Visit*>(call))(*static_cast<T*>(thing), length));
		});
	}

private:
	struct Node
	{
		Bounds Box; // around all below it, and around the way that a leaf's thing may go before the tree changes
		Kinds Inside = 0;                // of all below it
		std::array<Node*, 2> Children{}; // a leaf has none
		Node* Parent = nullptr;
		void* Thing = nullptr; // the thing of a leaf
		Bounds Place;          // where the leaf's thing is now
		int Height = 0;        // above its lowest leaf

		bool IsLeaf() const { return !Children[0]; }
	};

	struct Pending
	{
		const Node* Branch;
		float Entry;
	};

	void FindIn(const Bounds& bounds, Kinds wanted, void* call, void (*visit)(void* call, void* thing)) const;
	void FindAlong(const Path& path, Kinds wanted, void* call, float (*visit)(void* call, void* thing, float length)) const;

	Node& Take();
	void Insert(Node& leaf, Node* around);
	Node* Detach(Node& leaf);
	static Node& FindSibling(const Bounds& box, Node& around);
	void Replace(const Node& node, Node* other);
	void Refit(Node* node);
	static void Fit(Node& node);
	static void Rotate(Node& node);

	Node* _root = nullptr;
	std::deque<Node> _nodes;
	std::vector<Node*> _unused;
	mutable std::vector<Pending> _pending;
};

} // namespace rooftop

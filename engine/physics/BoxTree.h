#pragma once

#include "base/maths/Bounds.h"

#include <memory>
#include <type_traits>
#include <vector>

struct btDbvt;
struct btDbvtNode;

namespace rooftop {

// Finds things by where they are. Which order they come in depends on their past moves; whoever cares sorts
// them.
class BoxTree
{
public:
	using Leaf = btDbvtNode*;

	// A box that goes in a direction of length 1.
	struct Path
	{
		Bounds Start;
		Vector3 Direction;
		float Length;
	};

	BoxTree();
	~BoxTree();

	Leaf Add(const Bounds& bounds, void* thing);
	void Remove(Leaf leaf);
	void Move(Leaf leaf, const Bounds& bounds);

	// Puts one thing in a better place. Things that come in order, street by street, make a poor tree
	// otherwise.
	void Tend();

	// Calls `visit(T&)` for all that may touch the box.
	template<class T, class Visit>
	void FindIn(const Bounds& bounds, Visit visit) const
	{
		FindIn(bounds, &visit, [](void* call, void* thing) {
			(*static_cast<Visit*>(call))(*static_cast<T*>(thing));
		});
	}

	// Calls `visit(T&, float length)` for all that may lie in the path, the nearest mostly first. It answers
	// how much of the path is still of interest.
	template<class T, class Visit>
	void FindAlong(const Path& path, Visit visit) const
	{
		FindAlong(path, &visit, [](void* call, void* thing, float length) {
			return static_cast<float>((*static_cast<Visit*>(call))(*static_cast<T*>(thing), length));
		});
	}

private:
	struct Pending
	{
		const btDbvtNode* Node;
		float Entry;
	};

	void FindIn(const Bounds& bounds, void* call, void (*visit)(void* call, void* thing)) const;
	void FindAlong(const Path& path, void* call, float (*visit)(void* call, void* thing, float length)) const;

	std::unique_ptr<btDbvt> _tree;
	mutable std::vector<Pending> _pending;
};

} // namespace rooftop

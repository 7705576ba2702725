#include "engine/physics/BoxTree.h"

#include <cmath>
#include <limits>
#include <utility>

namespace rooftop {

namespace {

constexpr float Margin = 0.05f; // makes up for the rounding in searches
constexpr float Leeway = 0.5f;  // added around things that have moved, since they will go on
constexpr float Missed = std::numeric_limits<float>::infinity();

bool IsInside(const Bounds& inner, const Bounds& outer)
{
	return outer.Contains(inner.Min) && outer.Contains(inner.Max);
}

// Half of the box's surface. The more surface a box has, the more searches meet it.
float Surface(const Bounds& box)
{
	const Vector3 size = box.Size();
	return size.x * size.y + size.y * size.z + size.z * size.x;
}

// Tells when a box that moves in a straight line touches another box.
class Line
{
public:
	explicit Line(const BoxTree::Path& path)
		: _start(path.Start), _inverse{Inverse(path.Direction.x), Inverse(path.Direction.y), Inverse(path.Direction.z)} {}

	float EntryTo(const Bounds& box, float length) const
	{
		float entry = 0;
		float exit = length;
#pragma GCC unroll 3 // a quarter of a search's time
		for (float Vector3::*axis : {&Vector3::x, &Vector3::y, &Vector3::z})
		{
			const float low = (box.Min.*axis - _start.Max.*axis) * _inverse.*axis;
			const float high = (box.Max.*axis - _start.Min.*axis) * _inverse.*axis;
			entry = std::max(entry, std::min(low, high));
			exit = std::min(exit, std::max(low, high));
		}
		return entry <= exit ? entry : Missed;
	}

private:
	// 1 / speed. A speed of 0 gives a large number in place of infinity, so that no result becomes not-a-number.
	static float Inverse(float speed) { return std::abs(speed) > 1e-20f ? 1 / speed : 1e20f; }

	Bounds _start;
	Vector3 _inverse;
};

} // namespace

// --- What is in it

BoxTree::Leaf BoxTree::Add(const Bounds& bounds, void* thing, Kinds kinds)
{
	Node& leaf = Take();
	leaf.Inside = kinds;
	leaf.Box = leaf.Place = bounds.Grown(Margin);
	leaf.Thing = thing;
	Insert(leaf, _root);
	return &leaf;
}

void BoxTree::Remove(Leaf leaf)
{
	Detach(*leaf);
	_unused.push_back(leaf);
}

void BoxTree::Move(Leaf leaf, const Bounds& bounds, Kinds kinds)
{
	if (std::exchange(leaf->Inside, kinds) != kinds)
		Refit(leaf->Parent);
	leaf->Place = bounds.Grown(Margin);
	if (IsInside(leaf->Place, leaf->Box))
		return;
	Node* around = Detach(*leaf);
	leaf->Box = bounds.Grown(Leeway);
	while (around && !IsInside(leaf->Box, around->Box))
		around = around->Parent;
	Insert(*leaf, around ? around : _root);
}

BoxTree::Node& BoxTree::Take()
{
	if (_unused.empty())
		return _nodes.emplace_back();
	Node& node = *_unused.back();
	_unused.pop_back();
	return node = {};
}

// Puts the leaf somewhere below the given node.
void BoxTree::Insert(Node& leaf, Node* around)
{
	if (!around)
	{
		_root = &leaf;
		return;
	}
	Node& sibling = FindSibling(leaf.Box, *around);
	Node& parent = Take();
	Replace(sibling, &parent);
	parent.Children = {&sibling, &leaf};
	sibling.Parent = leaf.Parent = &parent;
	Refit(&parent);
}

// Takes the leaf out of the tree and answers the node that was around it.
BoxTree::Node* BoxTree::Detach(Node& leaf)
{
	Node* parent = std::exchange(leaf.Parent, nullptr);
	if (!parent)
		return _root = nullptr;
	Node* sibling = parent->Children[parent->Children[0] == &leaf];
	Replace(*parent, sibling);
	Refit(sibling->Parent);
	_unused.push_back(parent);
	return sibling->Parent;
}

// Puts another node in the place of this one, below its parent.
void BoxTree::Replace(const Node& node, Node* other)
{
	other->Parent = node.Parent;
	(node.Parent ? node.Parent->Children[node.Parent->Children[1] == &node] : _root) = other;
}

// --- A good tree: what lies together stands together, and boxes have little surface

// Goes down to the node beside which the box adds the least surface.
BoxTree::Node& BoxTree::FindSibling(const Bounds& box, Node& around)
{
	Node* node = &around;
	while (!node->IsLeaf())
	{
		const float whole = Surface(node->Box.With(box));
		const float growth = whole - Surface(node->Box);
		float least = whole;
		Node* best = node;
		for (Node* child : node->Children)
		{
			const float cost = growth + Surface(child->Box.With(box)) - (child->IsLeaf() ? 0 : Surface(child->Box));
			if (cost < least)
			{
				least = cost;
				best = child;
			}
		}
		if (best == node)
			break;
		node = best;
	}
	return *node;
}

// Fits the node and those above it again, as far up as something changes.
void BoxTree::Refit(Node* node)
{
	for (bool hasChanged = true; node && hasChanged; node = node->Parent)
	{
		const auto [low, high] = node->Box;
		const int height = node->Height;
		const Kinds kinds = node->Inside;
		Rotate(*node);
		Fit(*node);
		hasChanged = node->Height != height || node->Inside != kinds || node->Box.Min != low || node->Box.Max != high;
	}
}

void BoxTree::Fit(Node& node)
{
	const auto& [first, second] = node.Children;
	node.Box = first->Box.With(second->Box);
	node.Inside = first->Inside | second->Inside;
	node.Height = 1 + std::max(first->Height, second->Height);
}

// Swaps a child and a grandchild if that makes the box between them smaller, or as small and the tree flatter.
void BoxTree::Rotate(Node& node)
{
	float best = 0;
	Node** down = nullptr;
	Node** up = nullptr;
	for (const int side : {0, 1})
	{
		Node& between = *node.Children[1 - side];
		if (between.IsLeaf())
			continue;
		const float surface = Surface(between.Box);
		for (const int inner : {0, 1})
		{
			const bool isFlatter = between.Children[inner]->Height > node.Children[side]->Height;
			const float gain = surface - Surface(node.Children[side]->Box.With(between.Children[1 - inner]->Box))
				+ (isFlatter ? surface * 0.01f : 0);
			if (gain > best)
			{
				best = gain;
				down = &node.Children[side];
				up = &between.Children[inner];
			}
		}
	}
	if (!down)
		return;
	Node& between = *(*up)->Parent;
	std::swap(*down, *up);
	(*down)->Parent = &node;
	(*up)->Parent = &between;
	Fit(between);
}

// --- Searches

void BoxTree::FindIn(const Bounds& bounds, Kinds wanted, void* call, void (*visit)(void* call, void* thing)) const
{
	const auto leadsThere = [&](const Node& node) { return (node.Inside & wanted) != 0 && node.Box.Touches(bounds); };
	for (const Node* node = _root; node;)
	{
		if (!node->IsLeaf())
		{
			const auto [first, second] = node->Children;
			const bool isFirst = leadsThere(*first);
			const bool isSecond = leadsThere(*second);
			if (isFirst && isSecond)
				_pending.push_back({first, 0});
			if (isFirst || isSecond)
			{
				node = isSecond ? second : first;
				continue;
			}
		}
		else if ((node->Inside & wanted) != 0 && node->Place.Touches(bounds))
			visit(call, node->Thing);
		node = _pending.empty() ? nullptr : _pending.back().Branch;
		if (node)
			_pending.pop_back();
	}
}

void BoxTree::FindAlong(
	const Path& path, Kinds wanted, void* call, float (*visit)(void* call, void* thing, float length)) const
{
	if (!_root)
		return;
	const Line line(path);
	float length = std::min(path.Length, std::numeric_limits<float>::max()); // also an endless one misses things
	const auto look = [&](const Node* node) {
		return Pending{node, (node->Inside & wanted) != 0 ? line.EntryTo(node->Box, length) : Missed};
	};
	_pending.push_back(look(_root));
	while (!_pending.empty())
	{
		const auto [node, entry] = _pending.back();
		_pending.pop_back();
		if (entry > length)
			continue;
		if (node->IsLeaf())
		{
			if (line.EntryTo(node->Place, length) <= length)
				length = visit(call, node->Thing, length);
			continue;
		}
		Pending near = look(node->Children[0]);
		Pending far = look(node->Children[1]);
		if (near.Entry > far.Entry)
			std::swap(near, far);
		if (far.Entry <= length)
			_pending.push_back(far);
		if (near.Entry <= length)
			_pending.push_back(near);
	}
}

} // namespace rooftop

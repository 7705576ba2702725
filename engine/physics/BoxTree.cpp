#include "engine/physics/BoxTree.h"

#include <BulletCollision/BroadphaseCollision/btDbvt.h>

#include <cmath>
#include <limits>

namespace rooftop {

namespace {

// Boxes are a little larger than their things, which may move so far without any work. It also makes up for
// the rounding in searches.
constexpr float Margin = 0.05f;

btDbvtVolume ToVolume(const Bounds& bounds)
{
	const auto& [low, high] = bounds;
	return btDbvtVolume::FromMM({low.x, low.y, low.z}, {high.x, high.y, high.z});
}

// The path as a line from its middle, which enters boxes that are larger by half its size.
class Line
{
public:
	explicit Line(const BoxTree::Path& path)
	{
		const Vector3 center = path.Start.Center();
		const Vector3 half = path.Start.Size() * 0.5f;
		_start = {center.x, center.y, center.z};
		_half = {half.x, half.y, half.z};
		_inverse = {Inverse(path.Direction.x), Inverse(path.Direction.y), Inverse(path.Direction.z)};
	}

	// Infinity where it misses the box.
	float EntryTo(const btDbvtVolume& box, float length) const
	{
		float entry = 0;
		float exit = length;
		for (int i = 0; i < 3; ++i)
		{
			const float low = (box.Mins()[i] - _half[i] - _start[i]) * _inverse[i];
			const float high = (box.Maxs()[i] + _half[i] - _start[i]) * _inverse[i];
			entry = std::max(entry, std::min(low, high));
			exit = std::min(exit, std::max(low, high));
		}
		return entry <= exit ? entry : std::numeric_limits<float>::infinity();
	}

private:
	// So large instead of infinity that nothing becomes not-a-number.
	static float Inverse(float speed) { return std::abs(speed) > 1e-20f ? 1 / speed : 1e20f; }

	btVector3 _start;
	btVector3 _half;
	btVector3 _inverse;
};

} // namespace

BoxTree::BoxTree() : _tree(std::make_unique<btDbvt>()) {}
BoxTree::~BoxTree() = default;

BoxTree::Leaf BoxTree::Add(const Bounds& bounds, void* thing)
{
	Tend();
	return _tree->insert(ToVolume(bounds.Grown(Margin)), thing);
}

void BoxTree::Remove(Leaf leaf) { _tree->remove(leaf); }

void BoxTree::Move(Leaf leaf, const Bounds& bounds)
{
	btDbvtVolume volume = ToVolume(bounds);
	_tree->update(leaf, volume, Margin);
}

void BoxTree::Tend() { _tree->optimizeIncremental(1); }

void BoxTree::FindIn(const Bounds& bounds, void* call, void (*visit)(void* call, void* thing)) const
{
	if (!_tree->m_root)
		return;
	const btDbvtVolume volume = ToVolume(bounds);
	_pending.push_back({_tree->m_root, 0});
	while (!_pending.empty())
	{
		const btDbvtNode& node = *_pending.back().Node;
		_pending.pop_back();
		if (!Intersect(node.volume, volume))
			continue;
		if (node.isleaf())
		{
			visit(call, node.data);
			continue;
		}
		_pending.push_back({node.childs[0], 0});
		_pending.push_back({node.childs[1], 0});
	}
}

void BoxTree::FindAlong(
	const Path& path, void* call, float (*visit)(void* call, void* thing, float length)) const
{
	if (!_tree->m_root)
		return;
	const Line line(path);
	float length = path.Length;
	_pending.push_back({_tree->m_root, line.EntryTo(_tree->m_root->volume, length)});
	while (!_pending.empty())
	{
		const auto [node, entry] = _pending.back();
		_pending.pop_back();
		if (entry > length)
			continue;
		if (node->isleaf())
		{
			length = visit(call, node->data, length);
			continue;
		}
		Pending near = {node->childs[0], line.EntryTo(node->childs[0]->volume, length)};
		Pending far = {node->childs[1], line.EntryTo(node->childs[1]->volume, length)};
		if (near.Entry > far.Entry)
			std::swap(near, far);
		if (far.Entry <= length)
			_pending.push_back(far);
		if (near.Entry <= length)
			_pending.push_back(near);
	}
}

} // namespace rooftop

#pragma once

#include "base/AssertUtils.h"

#include <algorithm>
#include <concepts>
#include <memory>
#include <vector>

namespace rooftop {

// A node tells with `Equals` whether another object stands for the same node.
template<class T>
concept INode = requires(const T& node) {
	{ node.Equals(node) } -> std::convertible_to<bool>;
};

// A directed graph that may have cycles. Nodes and edges keep the order in which they were added. A node may
// point to others that are added later or never; those are known as targets until then.
template<class T>
class DCGraph
{
public:
	static_assert(INode<T>);
	using Node = std::shared_ptr<T>;
	using Nodes = std::vector<Node>;

	// Only what was added counts, not what is merely pointed to.
	int NodesCount() const
	{
		auto isAdded = [](const auto& entry) { return entry->IsAdded; };
		return static_cast<int>(std::count_if(_entries.begin(), _entries.end(), isAdded));
	}

	bool ContainsNode(const Node& node) const
	{
		AssertUtils::NotNull(node, "node");
		const Entry* entry = Find(*node);
		return entry && entry->IsAdded;
	}

	void AddNode(const Node& node, const Nodes& outNodes)
	{
		AssertUtils::IsValidArg(!ContainsNode(node), "node", "The provided node is already exists");
		for (const Node& target : outNodes)
			AssertUtils::NotNull(target, "outNodes");
		Entry& added = FindOrMake(node);
		added.IsAdded = true;
		for (const Node& target : outNodes)
		{
			AddOnce(added.Outgoing, target);
			AddOnce(FindOrMake(target).Incoming, node);
		}
	}

	// Removes a node with all edges into and out of it. Adding it again doesn't bring back the edges into it.
	void RemoveNode(const Node& node)
	{
		AssertUtils::IsValidArg(ContainsNode(node), "node", "Node does not exist");
		auto isNode = [&](const auto& entry) { return entry->Node->Equals(*node); };
		auto place = std::find_if(_entries.begin(), _entries.end(), isNode);
		std::unique_ptr<Entry> removed = std::move(*place);
		_entries.erase(place);
		for (const Node& target : removed->Outgoing)
			if (Entry* entry = Find(*target))
				Remove(entry->Incoming, *removed->Node);
		for (const Node& source : removed->Incoming)
			if (Entry* entry = Find(*source))
				Remove(entry->Outgoing, *removed->Node);
	}

	// Whether the end can be reached along the edges. Every node reaches itself, also one that isn't in the
	// graph.
	bool PathExists(const Node& startNode, const Node& endNode) const
	{
		AssertUtils::NotNull(startNode, "startNode");
		AssertUtils::NotNull(endNode, "endNode");
		Nodes visited = {startNode};
		for (std::size_t next = 0; next < visited.size(); ++next)
		{
			if (visited[next]->Equals(*endNode))
				return true;
			for (const Node& target : GetOutgoingNodes(visited[next]))
				AddOnce(visited, target);
		}
		return false;
	}

	// The live list, which changes with the graph and ends with the node; an empty one for a node that wasn't
	// added.
	const Nodes& GetOutgoingNodes(const Node& node) const
	{
		AssertUtils::NotNull(node, "node");
		const Entry* entry = Find(*node);
		return entry ? entry->Outgoing : NoNodes;
	}

	// The same for incoming edges, which a mere target has too.
	const Nodes& GetIncomingNodes(const Node& node) const
	{
		AssertUtils::NotNull(node, "node");
		const Entry* entry = Find(*node);
		return entry ? entry->Incoming : NoNodes;
	}

protected:
	struct Entry
	{
		std::shared_ptr<T> Node;
		Nodes Outgoing;
		Nodes Incoming;
		bool IsAdded = false;
	};

	static inline const Nodes NoNodes;

	// Graphs are small: nodes are compared one by one.
	std::vector<std::unique_ptr<Entry>> _entries;

private:
	Entry* Find(const T& node) const
	{
		for (const std::unique_ptr<Entry>& entry : _entries)
			if (entry->Node->Equals(node))
				return entry.get();
		return nullptr;
	}

	Entry& FindOrMake(const Node& node)
	{
		if (Entry* entry = Find(*node))
			return *entry;
		return *_entries.emplace_back(new Entry{.Node = node});
	}

	static void AddOnce(Nodes& nodes, const Node& node)
	{
		if (std::none_of(nodes.begin(), nodes.end(), [&](const Node& other) { return other->Equals(*node); }))
			nodes.push_back(node);
	}

	static void Remove(Nodes& nodes, const T& node)
	{
		std::erase_if(nodes, [&](const Node& other) { return other->Equals(node); });
	}
};

} // namespace rooftop

/*
 * Checks a node's edges before handing it to the base graph, which is private so that its
 * unchecked AddNode stays out of reach.
 */
#pragma once

#include "base/sequences/DCGraph.h"

namespace rooftop {

// A directed graph that refuses a node whose edges would close a cycle.
template<class T>
class DAGraph : private DCGraph<T>
{
	using Base = DCGraph<T>;

public:
	using typename Base::Node;
	using typename Base::Nodes;
	using Base::ContainsNode;
	using Base::GetIncomingNodes;
	using Base::GetOutgoingNodes;
	using Base::NodesCount;
	using Base::PathExists;
	using Base::RemoveNode;

	void AddNode(const Node& node, const Nodes& outNodes)
	{
		// A node that was already added goes straight on to the base, which refuses it.
		if (!ContainsNode(node))
			AssertUtils::IsValidArg(!CausesCycle(node, outNodes), "node",
				"Adding this node with outgoing neighbors causes a cycle");
		Base::AddNode(node, outNodes);
	}

	bool CausesCycle(const Node& node, const Nodes& outNodes) const
	{
		AssertUtils::NotNull(node, "node");
		if (std::find(outNodes.begin(), outNodes.end(), node) != outNodes.end())
			return true;
		// The node may have been pointed to before it is added. With A pointing to B, adding B
		// with an edge to A finds the path from A to A, which means a cycle.
		for (const Node& target : outNodes)
			for (const Node& parent : GetIncomingNodes(node))
				if (PathExists(target, parent))
					return true;
		return false;
	}

	// All nodes that nothing points to.
	Nodes GetRootNodes() const
	{
		Nodes roots;
		for (const auto& entry : this->_entries)
			if (entry->Incoming.empty())
				roots.push_back(entry->Node);
		return roots;
	}
};

} // namespace rooftop

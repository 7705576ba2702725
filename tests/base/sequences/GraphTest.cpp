/*
 * Exercises two directed graphs that find nodes by Equals rather than by address, which is why
 * nearly each call can pass a freshly made node. DAGraph refuses an edge that closes a cycle,
 * while DCGraph accepts it. The tests turn answers into strings of names, so they also fix the
 * order of the nodes.
 */
#include "base/Errors.h"
#include "base/sequences/DAGraph.h"
#include "base/sequences/DCGraph.h"

using namespace rooftop;

namespace {

struct Skill
{
	char Name;
	bool Equals(const Skill& other) const { return Name == other.Name; }
};

std::shared_ptr<Skill> Node(char name) { return std::make_shared<Skill>(name); }

std::string Names(const std::vector<std::shared_ptr<Skill>>& nodes)
{
	std::string names;
	for (const auto& node : nodes)
		names += node->Name;
	return names;
}

// Returns the message of the ArgumentException that the call throws, or an empty text if it throws
// nothing. Other exceptions pass through and fail the test.
std::string Refusal(auto act)
{
	try
	{
		act();
	}
	catch (const ArgumentException& error)
	{
		EXPECT_EQ(error.ArgumentName(), "node");
		return error.what();
	}
	return "";
}

} // namespace

TEST(DAGraph, KnowsEdgesInBothDirections)
{
	DAGraph<Skill> graph;
	// The second 'b' adds no second edge. A neighbour that was not added itself has edges but is
	// neither contained nor counted.
	graph.AddNode(Node('a'), {Node('b'), Node('c'), Node('b')});
	EXPECT_FALSE(graph.ContainsNode(Node('b')));
	EXPECT_EQ(graph.NodesCount(), 1);
	EXPECT_EQ(Names(graph.GetOutgoingNodes(Node('a'))), "bc");
	EXPECT_EQ(Names(graph.GetIncomingNodes(Node('b'))), "a");
	EXPECT_EQ(Names(graph.GetOutgoingNodes(Node('b'))), "");
	EXPECT_EQ(Names(graph.GetRootNodes()), "a");

	graph.AddNode(Node('b'), {Node('c')});
	graph.AddNode(Node('c'), {});
	EXPECT_EQ(Names(graph.GetRootNodes()), "a");
	EXPECT_EQ(Names(graph.GetIncomingNodes(Node('c'))), "ab");
	EXPECT_TRUE(graph.PathExists(Node('a'), Node('c')));
	EXPECT_FALSE(graph.PathExists(Node('c'), Node('a')));
	EXPECT_TRUE(graph.PathExists(Node('x'), Node('x')));

	graph.RemoveNode(graph.GetIncomingNodes(Node('b'))[0]);
	EXPECT_EQ(Names(graph.GetRootNodes()), "b");
	EXPECT_EQ(Names(graph.GetIncomingNodes(Node('c'))), "b");
	// Adding 'a' again must not bring back its old edge to 'b'.
	graph.AddNode(Node('a'), {});
	EXPECT_EQ(Names(graph.GetIncomingNodes(Node('b'))), "");
}

TEST(DAGraph, RefusesWithoutAChange)
{
	DAGraph<Skill> graph;
	auto a = Node('a');
	const char* cycle = "Adding this node with outgoing neighbors causes a cycle";
	EXPECT_EQ(Refusal([&] { graph.AddNode(a, {a}); }), cycle);
	graph.AddNode(a, {Node('b')});
	// The edge to 'c' is fine and comes before the one that closes the cycle; the last check shows
	// that it was not kept.
	EXPECT_EQ(Refusal([&] { graph.AddNode(Node('b'), {Node('c'), a}); }), cycle);
	// This node both exists and points to itself, and the duplicate is what gets reported.
	EXPECT_EQ(Refusal([&] { graph.AddNode(Node('a'), {a}); }), "The provided node is already exists");
	EXPECT_EQ(Refusal([&] { graph.RemoveNode(Node('b')); }), "Node does not exist");
	EXPECT_EQ(Refusal([&] { graph.AddNode(nullptr, {}); }), "Argument 'node' can't be null.");
	EXPECT_EQ(graph.NodesCount(), 1);
	EXPECT_EQ(Names(graph.GetIncomingNodes(Node('c'))), "");
}

TEST(DCGraph, MayHaveCycles)
{
	DCGraph<Skill> graph;
	graph.AddNode(Node('a'), {Node('a'), Node('b')});
	graph.AddNode(Node('b'), {Node('a')});
	EXPECT_TRUE(graph.PathExists(Node('b'), Node('b')));
	// The search has to end although 'a' and 'b' lead to each other for ever.
	EXPECT_FALSE(graph.PathExists(Node('a'), Node('x')));
	graph.RemoveNode(Node('a'));
	EXPECT_EQ(Names(graph.GetOutgoingNodes(Node('b'))), "");
}

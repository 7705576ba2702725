#pragma once

#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

#include <array>

namespace rooftop {

// What the phone draws from one place in one direction.
struct SceneRenderingPerformanceDataEntry
{
	Vector3 Position;
	Vector3 Direction;
	int Vertices = 0;
	int Triangles = 0;
	int Batches = 0;
	int SetPassCalls = 0;

	bool operator==(const SceneRenderingPerformanceDataEntry& other) const = default;

	DESCRIBED(SceneRenderingPerformanceDataEntry)
};

enum class ViewType
{
	Vertices,
	Triangles,
	Batches,
	SetPassCalls,
};
ENUM(ViewType, Vertices, Triangles, Batches, SetPassCalls)

int GetComponentValue(const SceneRenderingPerformanceDataEntry& entry, ViewType type);

// Measured all over a scene, place by place in each of eight directions.
struct SceneRenderingMeasurements
{
	static constexpr int DirectionsCount = 8;

	// A line each: position, direction, triangles, vertices, batches, set-pass calls. There must be two places at least.
	explicit SceneRenderingMeasurements(std::string_view text);

	static int GetDirectionIndex(float degrees) { return static_cast<int>(degrees / (360.0f / DirectionsCount)); }

	std::vector<SceneRenderingPerformanceDataEntry> Entries;
	std::array<int, 4> Largest = {}; // of each `ViewType`
	int CellCount = 0;
	float CellSize = 0;
};

} // namespace rooftop

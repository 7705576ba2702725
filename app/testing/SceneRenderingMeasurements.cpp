/*
 * Turns the text of a rendering measurement into entries, and derives from them the largest value
 * of each kind, the number of places and the distance between them. The constructor walks the text
 * line by line. The Take helpers cut what they read off the front of the line, so the order of the
 * calls must be the order of the columns.
 */
#include "app/testing/SceneRenderingMeasurements.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "base/text/NumberText.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SceneRenderingPerformanceDataEntry, Position, Direction, Vertices, Triangles, Batches, SetPassCalls)

// Takes a line's next field.
static std::string_view TakeField(std::string_view& line)
{
	// Without a comma, find gives npos and min cuts it to the line's size, so the last field runs
	// to the end. A line that is used up yields empty fields.
	const std::size_t end = std::min(line.find(','), line.size());
	std::string_view field = line.substr(0, end);
	line.remove_prefix(std::min(end + 1, line.size()));
	// Strips the brackets of a vector and the carriage return of a Windows line end: "(1.5" gives
	// "1.5", and " 2.0)\r" gives "2.0".
	const std::size_t start = field.find_first_not_of(" (");
	return start == field.npos ? "" : field.substr(start, field.find_last_not_of(" )\r") + 1 - start);
}

static Vector3 TakeVector(std::string_view& line)
{
	Vector3 vector;
	for (float Vector3::*axis : {&Vector3::x, &Vector3::y, &Vector3::z})
		vector.*axis = ParseNumber<float>(TakeField(line));
	return vector;
}

SceneRenderingMeasurements::SceneRenderingMeasurements(std::string_view text)
{
	while (!text.empty())
	{
		const std::size_t end = std::min(text.find('\n'), text.size());
		std::string_view line = text.substr(0, end);
		text.remove_prefix(std::min(end + 1, text.size()));
		if (line.empty())
			continue;
		SceneRenderingPerformanceDataEntry& entry = Entries.emplace_back();
		entry.Position = TakeVector(line);
		entry.Direction = TakeVector(line);
		// The text has triangles before vertices, unlike the struct and ViewType, so this list
		// must not be sorted to match them.
		for (int* value : {&entry.Triangles, &entry.Vertices, &entry.Batches, &entry.SetPassCalls})
			*value = ParseNumber<int>(TakeField(line));
		for (std::size_t type = 0; type < Largest.size(); ++type)
			Largest[type] = std::max(Largest[type], GetComponentValue(entry, static_cast<ViewType>(type)));
	}
	// Entry 8 is the first of the second place and is read below, so eight lines throw and nine
	// pass.
	if (Entries.size() <= DirectionsCount)
		throw FormatException(Format("Two places were to be measured, and there are {0} lines.", Entries.size()));
	CellSize = Distance(Entries[0].Position, Entries[DirectionsCount].Position);
	// Rounds down: 17 lines make 2 places.
	CellCount = static_cast<int>(Entries.size()) / DirectionsCount;
}

int GetComponentValue(const SceneRenderingPerformanceDataEntry& entry, ViewType type)
{
	switch (type)
	{
		case ViewType::Vertices: return entry.Vertices;
		case ViewType::Triangles: return entry.Triangles;
		case ViewType::Batches: return entry.Batches;
		case ViewType::SetPassCalls: return entry.SetPassCalls;
	}
	// Reached only with a value outside the enumeration.
	return 0;
}

} // namespace rooftop

#pragma once

namespace rooftop {

enum class IndicatorType;
enum class MissionFamily;
enum class MissionType;
struct SpawnPointId;

// One mission that stands in the city. It is shared, since those who were told of it may still read it when
// the mission is gone.
class IMissionInfo
{
public:
	virtual ~IMissionInfo() = default;

	virtual rooftop::MissionFamily Family() const = 0;

	// Where the mission was placed.
	virtual SpawnPointId MissionStartPoint() const = 0;

	virtual rooftop::MissionType Type() const = 0;

	// How it is marked.
	virtual rooftop::IndicatorType IndicatorType() const = 0;
};

} // namespace rooftop

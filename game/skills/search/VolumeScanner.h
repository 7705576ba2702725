#pragma once

#include "base/Ref.h"

#include <memory>
#include <span>
#include <vector>

namespace rooftop {

class IUnit;
struct SearchUnitConfig;
struct TargetsSearchConfig;

// Finds who stands in a space before a unit, or behind it.
class IVolumeScanner
{
public:
	virtual ~IVolumeScanner() = default;

	// In the scanner's order. The list is the same every time, and so is good until the next search.
	virtual std::span<const Ref<IUnit>* const> GetTargets(const IUnit& searcher, std::span<const Ref<IUnit>> candidates) = 0;
};

// As the search's author wants it; both configurations must outlive it.
std::unique_ptr<IVolumeScanner> MakeScanner(const SearchUnitConfig& config, const TargetsSearchConfig& ranking);

} // namespace rooftop

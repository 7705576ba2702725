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

	// In the order that the scanner prefers. The span is valid until the next search.
	virtual std::span<const Ref<IUnit>* const> GetTargets(const IUnit& searcher, std::span<const Ref<IUnit>> candidates) = 0;
};

// Makes the scanner that the configuration names. Both configurations must outlive it.
std::unique_ptr<IVolumeScanner> MakeScanner(const SearchUnitConfig& config, const TargetsSearchConfig& ranking);

} // namespace rooftop

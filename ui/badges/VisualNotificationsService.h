/*
 * Keeps the badges' counts in a map by key.
 */
#pragma once

#include "ui/badges/IVisualNotificationsService.h"

#include <unordered_map>

namespace rooftop {

class VisualNotificationsService final : public IVisualNotificationsService
{
public:
	// Asking makes the entry if it is new. The reference outlasts later growth, since
	// unordered_map doesn't move its elements.
	const Property<int>& GetAmount(const std::string& key) override { return _amounts[key]; }
	void SetAmount(const std::string& key, int value) override { _amounts[key].Set(value); }

private:
	std::unordered_map<std::string, Property<int>> _amounts;
};

} // namespace rooftop

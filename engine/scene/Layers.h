#pragma once

#include "base/records/List.h"

#include <initializer_list>
#include <string>
#include <string_view>

namespace rooftop {

// The names of the layers that objects stand on. A mask holds a bit for each; the highest makes it negative.
class Layers
{
public:
	static Layers& Current();

	void SetNames(List<std::string> names) { _names = std::move(names); }

	// Its number; an unknown name is an error.
	int Find(std::string_view name) const;
	int Mask(std::initializer_list<std::string_view> names) const;

	const std::string& NameOf(int layer) const { return _names[layer]; }

private:
	List<std::string> _names = {"Default"};
};

} // namespace rooftop

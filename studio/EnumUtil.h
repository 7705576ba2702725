#pragma once

#include "base/records/Describe.h"

#include <algorithm>
#include <vector>

namespace rooftop {

class EnumUtil
{
public:
	// All values of a described enumeration, the lowest first.
	template<class T>
	static const std::vector<T>& GetValues()
	{
		static const std::vector<T> values = [] {
			std::vector<T> all;
			for (const EnumName& name : ValueDescription<T>::Names)
				all.push_back(static_cast<T>(name.Value));
			std::sort(all.begin(), all.end());
			return all;
		}();
		return values;
	}
};

} // namespace rooftop

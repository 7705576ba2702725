#pragma once

#include "base/records/Describe.h"

#include <memory>
#include <unordered_map>

namespace rooftop {

// Some assets change while the game runs: the volumes of a mixer, the colours of a material that many share.
// What was authored stays as it is; the run has one copy of its own, and all who ask get the same:
//
//     Live(mixer).Set("MusicVolume", -80);
template<class T>
T& Live(const std::shared_ptr<const T>& asset);

class LiveAssets
{
public:
	static LiveAssets& Current();

	void* Of(const Description& type, const std::shared_ptr<const void>& asset);

private:
	struct Copy
	{
		std::shared_ptr<const void> Asset; // kept, so that nothing else gets its address
		std::shared_ptr<void> Record;
	};

	std::unordered_map<const void*, Copy> _copies;
};

template<class T>
T& Live(const std::shared_ptr<const T>& asset)
{
	return *static_cast<T*>(LiveAssets::Current().Of(RecordOf<T>::Info, asset));
}

} // namespace rooftop

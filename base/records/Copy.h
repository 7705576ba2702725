#pragma once

#include "base/Ref.h"
#include "base/records/Describe.h"

namespace rooftop {

// Copies of described records: owned parts are copied too, assets are shared, observable cells are copied as
// their value. References still lead to what they led to, unless someone leads them elsewhere.
class ReferenceGuide
{
public:
	// `reference` stands in the copy and leads to what the original's does; `type` is its description.
	virtual void Lead(AnyRef& reference, const Description& type) = 0;

protected:
	~ReferenceGuide() = default;
};

// Makes `copy` equal to `original`; both are of this type. Templates make all their objects first, then fill
// them.
void CopyInto(const Description& type, void* copy, const void* original, ReferenceGuide* guide = nullptr);

// A new record of the same kind, also behind an interface, seen as the given type.
std::shared_ptr<void> CopyOf(const Description& type, const void* record, ReferenceGuide* guide = nullptr);

template<class T>
Owned<T> CopyOf(const T& record, ReferenceGuide* guide = nullptr)
{
	return Owned<T>(std::static_pointer_cast<T>(CopyOf(RecordOf<T>::Info, &record, guide)));
}

} // namespace rooftop

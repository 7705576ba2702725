#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Sees values of every type but plain numbers, and says whether to go on to those inside.
class Visitor
{
public:
	virtual bool Visit(const Description& type, const void* value) = 0;

protected:
	~Visitor() = default;
};

// Shows a visitor a value and all that it consists of, in the order of a document: members, elements, owned parts and
// assets, records as the kind that they are.
void Walk(const Description& type, const void* value, Visitor& visitor);

} // namespace rooftop

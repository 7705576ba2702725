/*
 * Goes through a described value depth first, asking the visitor about a part before going inside
 * it, so that a refusal leaves out the whole branch.
 */
#include "base/records/Walk.h"

namespace rooftop {

void Walk(const Description& type, const void* value, Visitor& visitor)
{
	// Relies on the order of Shape: nothing that stands before Enumeration reaches a visitor.
	if (type.Shape < Shape::Enumeration)
		return;
	if (type.Shape == Shape::Record)
	{
		// The kind found here, not the declared type, decides which members are walked.
		const AnyRecord record = Identify(type, value);
		if (visitor.Visit(*record.Kind, record.Record))
			for (const Member& member : AllMembers(*record.Kind))
				Walk(*member.Type, member.In(static_cast<const void*>(record.Record)), visitor);
		return;
	}
	if (!visitor.Visit(type, value))
		return;
	switch (type.Shape)
	{
		case Shape::Optional:
		case Shape::Owned:
		case Shape::Asset:
			if (const void* held = HeldBy(type, value))
				Walk(*type.Element, held, visitor);
			return;
		case Shape::List:
			for (std::size_t i = 0; i < type.List->Count(value); ++i)
				Walk(*type.Element, type.List->At(const_cast<void*>(value), i), visitor);
			return;
		case Shape::Map:
			for (std::size_t i = 0; i < type.Map->Count(value); ++i)
				Walk(*type.Element, type.Map->ValueAt(const_cast<void*>(value), i), visitor);
			return;
		default: return;
	}
}

} // namespace rooftop

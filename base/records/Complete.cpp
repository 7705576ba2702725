/*
 * Fills the missing owned parts of a described value by walking through it. `Complete` chooses by
 * shape; records, owned parts, lists and maps lead back to it for what they hold, and other shapes
 * stay as they are.
 */
#include "base/records/Complete.h"

namespace rooftop {

namespace {

void CompleteRecord(const Description& type, void* record)
{
	std::shared_ptr<void> newRecord; // gives away its parts
	for (const Member& member : AllMembers(type))
	{
		void* value = member.In(record);
		if (member.Type->Shape == Shape::Owned && !*static_cast<AnyOwned*>(value))
		{
			// Made only once something is missing, then used again for the record's other gaps.
			if (!newRecord)
				newRecord = type.Record->Make();
			*static_cast<AnyOwned*>(value) = std::move(*static_cast<AnyOwned*>(member.In(newRecord.get())));
		}
		// Runs on a part that was just moved in too, and does nothing where the new record had
		// none either.
		Complete(*member.Type, value);
	}
}

void CompletePart(const Description& declared, const AnyOwned& part)
{
	if (!part)
		return;
	// Goes on with the kind identified for this record, which may have more members than the
	// declared one.
	AnyRecord record = Identify(declared, part.Untyped().get());
	CompleteRecord(*record.Kind, record.Record);
}

// A place without a record is no record.
void CompleteList(const Description& type, void* list)
{
	if (type.Element->Shape == Shape::Owned)
		std::erase_if(static_cast<ListItems<AnyOwned>*>(list)->Items, [](const AnyOwned& record) { return !record; });
	for (std::size_t i = 0; i < type.List->Count(list); ++i)
		Complete(*type.Element, type.List->At(list, i));
}

} // namespace

void Complete(const Description& type, void* value)
{
	switch (type.Shape)
	{
		case Shape::Record: return CompleteRecord(type, value);
		case Shape::Owned: return CompletePart(*type.Element, *static_cast<AnyOwned*>(value));
		case Shape::List: return CompleteList(type, value);
		case Shape::Map:
			for (std::size_t i = 0; i < type.Map->Count(value); ++i)
				Complete(*type.Element, type.Map->ValueAt(value, i));
			return;
		default: return;
	}
}

} // namespace rooftop

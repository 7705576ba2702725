/*
 * Copies a value by walking its description, so that one routine serves all described types.
 * `Copy` picks the way by shape and calls itself for members, elements and map values. An owned
 * part goes through `MakeCopy`, which finds its exact kind, makes a new record of that kind and
 * hands both back to `Copy`. The destination must already be a constructed object of the described
 * type, whose old content is replaced.
 */
#include "base/records/Copy.h"

#include "base/Errors.h"
#include "base/text/Format.h"

#include <cstring>

namespace rooftop {

namespace {

class Copier
{
public:
	explicit Copier(ReferenceGuide* guide) : _guide(guide) {}

	void Copy(const Description& type, void* copy, const void* original)
	{
		// Trivially copyable types end here, whole records among them, without a walk over their
		// members.
		if (type.IsPlain)
			return void(std::memcpy(copy, original, type.Size));
		switch (type.Shape)
		{
			case Shape::Record:
				for (const Member& member : AllMembers(type))
					Copy(*member.Type, member.In(copy), member.In(original));
				return;
			case Shape::Optional:
			{
				const void* value = HeldBy(type, original);
				// `Emplace` makes the element first because `Copy` fills existing objects only. An
				// empty original resets the copy, so no old value stays behind.
				return value ? Copy(*type.Element, type.Optional->Emplace(copy), value) : type.Reset(copy);
			}
			case Shape::Owned:
			{
				const void* part = HeldBy(type, original);
				AnyOwned& owned = *static_cast<AnyOwned*>(copy);
				return owned.SetUntyped(part ? MakeCopy(*type.Element, part) : nullptr);
			}
			case Shape::List: return CopyList(type, copy, original);
			case Shape::Map: return CopyMap(type, copy, original);
			case Shape::Reference: return CopyReference(type, copy, original);
			default: return type.Assign(copy, original);
		}
	}

	std::shared_ptr<void> MakeCopy(const Description& declared, const void* record)
	{
		AnyRecord original = Identify(declared, record);
		if (!original.Kind->Record->Create)
			throw InvalidOperationException(Format("{0} can't be made.", original.Kind->Name));
		std::shared_ptr<void> copy = original.Kind->Record->Make();
		Copy(*original.Kind, copy.get(), original.Record);
		// The result shares ownership of the whole record but points to the part that is of the
		// declared type, which may lie at another address.
		return {copy, CastTo(declared, {original.Kind, copy.get()})};
	}

private:
	void CopyList(const Description& type, void* copy, const void* original)
	{
		const ListForm& list = *type.List;
		// Absent and empty are different states: an absent list resets the copy, while an empty
		// one goes on and becomes present with no elements.
		if (list.IsAbsent(original))
			return type.Reset(copy);
		std::size_t count = list.Count(original);
		list.MakeEmpty(copy, count);
		for (std::size_t i = 0; i < count; ++i)
			Copy(*type.Element, list.Add(copy), list.At(const_cast<void*>(original), i));
	}

	void CopyMap(const Description& type, void* copy, const void* original)
	{
		const MapForm& map = *type.Map;
		if (map.IsAbsent(original))
			return type.Reset(copy);
		map.MakeEmpty(copy);
		std::size_t count = map.Count(original);
		for (std::size_t i = 0; i < count; ++i)
			Copy(*type.Element, map.Set(copy, map.KeyAt(original, i)), map.ValueAt(const_cast<void*>(original), i));
	}

	void CopyReference(const Description& type, void* copy, const void* original)
	{
		AnyRef& reference = *static_cast<AnyRef*>(copy);
		// Assigned before the guide is asked, so that the guide finds the original's target in the
		// copy and can replace it.
		reference = *static_cast<const AnyRef*>(original);
		if (_guide && reference.IsSet())
			_guide->Lead(reference, type);
	}

	ReferenceGuide* _guide;
};

} // namespace

void CopyInto(const Description& type, void* copy, const void* original, ReferenceGuide* guide)
{
	Copier(guide).Copy(type, copy, original);
}

std::shared_ptr<void> CopyOf(const Description& type, const void* record, ReferenceGuide* guide)
{
	return Copier(guide).MakeCopy(type, record);
}

} // namespace rooftop

/*
 * Walks a record by its description, beside a newly made one of the same kind, and repairs what
 * IsDamaged finds. MendRecord goes through the members, and MendValue decides for one value
 * whether to renew it or to go down into what it holds. The two call each other down to the
 * innermost records, while the findings gather in one Mender.
 */
#include "base/records/Mend.h"

#include "base/records/Copy.h"
#include "base/text/Format.h"
#include "base/time/DateTime.h"

#include <algorithm>

namespace rooftop {

namespace {

template<class T>
bool IsTooSmall(const void* value, const void* fresh)
{
	// A number may go down to zero, or to its fresh value if that is lower: with a fresh -1, -1
	// stays and -2 is damaged; with a fresh 5, 3 stays.
	return *static_cast<const T*>(value) < (fresh ? std::min(*static_cast<const T*>(fresh), T()) : T());
}

DateTime NowAs(DateTime time) { return time.Kind() == DateTimeKind::Local ? DateTime::Now() : DateTime::UtcNow(); }

bool IsStillToCome(DateTime time)
{
	constexpr int LongestWait = 30; // days; the studio may let players wait so long
	return time > NowAs(time) + Duration::FromDays(LongestWait);
}

void Renew(const Description& type, void* value, const void* fresh)
{
	// A time is asked for before `fresh`, as it becomes now even where a new record has another.
	if (&type == DescriptionOf<DateTime>())
		*static_cast<DateTime*>(value) = NowAs(*static_cast<DateTime*>(value));
	else if (fresh)
		CopyInto(type, value, fresh);
	else
		type.Reset(value);
}

bool DropEmptyPlaces(std::vector<AnyOwned>& records)
{
	return std::erase_if(records, [](const AnyOwned& record) { return !record; }) > 0;
}

class Mender
{
public:
	std::vector<std::string> Findings;

	void MendRecord(const Description& declared, const void* value)
	{
		// The fresh record is of the kind found and not of the declared one, so that the members
		// of both match.
		const auto& [type, record] = Identify(declared, value);
		const std::shared_ptr<void> fresh = type->Record->Make();
		for (const Member& member : AllMembers(*type))
			if (MendValue(*member.Type, member.In(record), member.In(fresh.get())))
				Findings.push_back(Format("{0}.{1}", type->Name, member.Name));
	}

private:
	// Answers whether it was damaged, or something in its list. Records tell of their own members.
	bool MendValue(const Description& type, void* value, const void* fresh)
	{
		if (IsDamaged(type, value, fresh))
		{
			Renew(type, value, fresh);
			return true;
		}
		bool isDamaged = false;
		switch (type.Shape)
		{
			case Shape::Record: MendRecord(type, value); break;
			case Shape::Owned:
				if (const void* part = HeldBy(type, value))
					MendRecord(*type.Element, part);
				break;
			case Shape::List:
				for (std::size_t i = 0; i < type.List->Count(value); ++i)
					isDamaged |= MendValue(*type.Element, type.List->At(value, i), nullptr);
				// Places go after the walk, since a removal shifts the indexes. Lists of owned
				// records hold the same ListItems whatever the record, so one cast fits.
				if (type.Element->Shape == Shape::Owned)
					isDamaged |= DropEmptyPlaces(static_cast<ListItems<AnyOwned>*>(value)->Items);
				break;
			case Shape::Map:
				for (std::size_t i = 0; i < type.Map->Count(value); ++i)
					isDamaged |= MendValue(*type.Element, type.Map->ValueAt(value, i), nullptr);
				break;
			default: break;
		}
		return isDamaged;
	}
};

} // namespace

bool IsDamaged(const Description& type, const void* value, const void* fresh)
{
	switch (type.Shape)
	{
		case Shape::Int: return IsTooSmall<int>(value, fresh);
		case Shape::Long: return IsTooSmall<std::int64_t>(value, fresh);
		case Shape::Float: return IsTooSmall<float>(value, fresh);
		case Shape::Double: return IsTooSmall<double>(value, fresh);
		case Shape::Enumeration: return NameOfEnum(type, EnumValue(type, value)).empty();
		case Shape::Word:
			return (&type == DescriptionOf<DateTime>() && IsStillToCome(*static_cast<const DateTime*>(value)))
				|| (&type == DescriptionOf<Duration>() && IsTooSmall<Duration>(value, fresh));
		case Shape::Owned: return fresh && HeldBy(type, fresh) && !HeldBy(type, value);
		case Shape::Optional:
		{
			// Where a new record holds nothing, the value is its own measure: -5 passes as a
			// number, but an unknown enumerator is still damaged.
			const void* held = HeldBy(type, value);
			const void* freshlyHeld = fresh ? HeldBy(type, fresh) : nullptr;
			return held && IsDamaged(*type.Element, held, freshlyHeld ? freshlyHeld : held);
		}
		default: return false;
	}
}

std::vector<std::string> Mend(const Description& type, void* value)
{
	Mender mender;
	mender.MendRecord(type, value);
	return std::move(mender.Findings);
}

} // namespace rooftop

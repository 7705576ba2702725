#include "base/records/Mend.h"

#include "base/records/Copy.h"
#include "base/text/Format.h"
#include "base/time/DateTime.h"

namespace rooftop {

namespace {

template<class T>
bool IsTooSmall(const void* value, const void* fresh)
{
	return *static_cast<const T*>(value) < std::min(*static_cast<const T*>(fresh), T());
}

// `fresh` is the same member of a new record.
bool IsDamaged(const Description& type, const void* value, const void* fresh)
{
	switch (type.Shape)
	{
		case Shape::Int: return IsTooSmall<int>(value, fresh);
		case Shape::Long: return IsTooSmall<std::int64_t>(value, fresh);
		case Shape::Float: return IsTooSmall<float>(value, fresh);
		case Shape::Double: return IsTooSmall<double>(value, fresh);
		case Shape::Word: return &type == DescriptionOf<Duration>() && IsTooSmall<Duration>(value, fresh);
		case Shape::Enumeration: return NameOfEnum(type, EnumValue(type, value)).empty();
		case Shape::Owned: return !HeldBy(type, value) && HeldBy(type, fresh);
		case Shape::Optional:
		{
			const void* held = HeldBy(type, value);
			const void* freshlyHeld = HeldBy(type, fresh);
			return held && IsDamaged(*type.Element, held, freshlyHeld ? freshlyHeld : held);
		}
		default: return false;
	}
}

class Mender
{
public:
	std::vector<std::string> Findings;

	void Mend(const Description& type, void* value)
	{
		switch (type.Shape)
		{
			case Shape::Record: return MendRecord(type, value);
			case Shape::Word:
				if (&type == DescriptionOf<DateTime>())
					MendTime(*static_cast<DateTime*>(value));
				return;
			case Shape::Owned:
				if (const void* part = HeldBy(type, value))
				{
					const AnyRecord record = Identify(*type.Element, part);
					MendRecord(*record.Kind, record.Record);
				}
				return;
			case Shape::List:
				if (type.Element->Shape == Shape::Owned)
					DropEmptyPlaces(type, static_cast<ListItems<AnyOwned>*>(value)->Items);
				for (std::size_t i = 0; i < type.List->Count(value); ++i)
					MendEntry(*type.Element, type.List->At(value, i));
				return;
			case Shape::Map:
				for (std::size_t i = 0; i < type.Map->Count(value); ++i)
					MendEntry(*type.Element, type.Map->ValueAt(value, i));
				return;
			default: return;
		}
	}

private:
	void MendTime(DateTime& time)
	{
		constexpr int LongestWait = 30; // days; the studio may let players wait so long
		const DateTime now = time.Kind() == DateTimeKind::Local ? DateTime::Now() : DateTime::UtcNow();
		if (time <= now + Duration::FromDays(LongestWait))
			return;
		Findings.push_back(Format("the time {0}, which is still to come", time));
		time = now;
	}

	void DropEmptyPlaces(const Description& type, std::vector<AnyOwned>& records)
	{
		if (std::erase_if(records, [](const AnyOwned& record) { return !record; }))
			Findings.push_back(Format("a missing {0}", type.Element->Element->Name));
	}

	void MendEntry(const Description& type, void* value)
	{
		if (type.Shape == Shape::Int && *static_cast<int*>(value) < 0)
			Findings.push_back(Format("the number {0}", std::exchange(*static_cast<int*>(value), 0)));
		Mend(type, value);
	}

	void MendRecord(const Description& type, void* record)
	{
		const std::shared_ptr<void> fresh = type.Record->Make();
		for (const Member& member : AllMembers(type))
		{
			if (IsDamaged(*member.Type, member.In(record), member.In(fresh.get())))
			{
				CopyInto(*member.Type, member.In(record), member.In(fresh.get()));
				Findings.push_back(Format("{0}.{1}", type.Name, member.Name));
			}
			Mend(*member.Type, member.In(record));
		}
	}
};

} // namespace

std::vector<std::string> Mend(const Description& type, void* value)
{
	Mender mender;
	mender.Mend(type, value);
	return std::move(mender.Findings);
}

} // namespace rooftop

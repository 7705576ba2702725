/*
 * Keeps the registry of described kinds and works on untyped values through their descriptions.
 * Static `KindEntry` objects link themselves into a list at start-up, and the first lookup turns
 * that list into tables which later lookups share. No lookup may therefore run before the last
 * entry is linked, as later entries would stay unknown. The other functions make records, find the
 * exact kind behind a base or interface, list members with their bases, and turn enumerators and
 * keys into text and back.
 */
#include "base/records/Describe.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "base/text/NearestName.h"
#include "base/text/NumberText.h"

#include <algorithm>
#include <cstring>
#include <deque>
#include <unordered_map>

namespace rooftop {

namespace {

// Filled before main, in no particular order, and never changed afterwards.
constinit const KindEntry* firstEntry = nullptr;

struct Kinds
{
	std::vector<const Description*> All;
	std::unordered_map<std::string_view, const Description*> ByName;
	std::unordered_map<const std::type_info*, const Description*> ByType; // one program has one of each
	// Null marks a name that several plain records have.
	std::unordered_map<std::string_view, const Description*> PlainByName;

	Kinds()
	{
		for (const KindEntry* entry = firstEntry; entry; entry = entry->Next)
		{
			const Description& kind = entry->Kind;
			if (!kind.Record->Kind)
			{
				// `emplace` leaves the first entry where it is when the name is taken. Setting it
				// to null instead of erasing it keeps a third record of that name from passing as
				// the only one.
				auto [place, isNew] = PlainByName.emplace(kind.Name, &kind);
				if (!isNew)
					place->second = nullptr;
				continue;
			}
			All.push_back(&kind);
			ByType.emplace(kind.Record->Kind, &kind);
			const Description*& named = ByName[kind.Name];
			if (named && named->Record->TagGroup == kind.Record->TagGroup)
				throw DuplicateKeyException(Format("Two kinds are named {0}.", kind.Name));
			// The lowest group wins in whatever order the entries come: after group 2, group 0
			// takes the name; after group 0, group 2 leaves it alone.
			if (!named || kind.Record->TagGroup < named->Record->TagGroup)
				named = &kind;
		}
		std::ranges::sort(All, {}, &Description::Name);
	}
};

const Kinds& TheKinds()
{
	static const Kinds& kinds = *new Kinds; // outlives whatever is destroyed at the end of the program
	return kinds;
}

constexpr WordForm TextForm{
	[](const void* value, std::string& text) {
		// The text is appended even if missing; only the answer tells a missing text from an empty
		// one.
		auto& written = *static_cast<const Text*>(value);
		text += written.View();
		return !written.IsMissing();
	},
	[](void* value, std::string_view text) { *static_cast<Text*>(value) = Text(text); }};

constexpr WordForm StringForm{
	[](const void* value, std::string& text) {
		text += *static_cast<const std::string*>(value);
		return true;
	},
	[](void* value, std::string_view text) { *static_cast<std::string*>(value) = text; }};

} // namespace

constinit const Description ValueDescription<Text>::Info = DescribeWord<Text>("text", TextForm);
constinit const Description ValueDescription<std::string>::Info = DescribeWord<std::string>("text", StringForm);

// Puts itself at the head of the list. The head is set at compile time, so this works in any order
// of static constructors. The entry's address is kept, so it must stay where it is.
KindEntry::KindEntry(const Description& kind) : Kind(kind), Next(firstEntry)
{
	firstEntry = this;
}

const Description& KindOf(const Polymorphic& object)
{
	const auto& kinds = TheKinds().ByType;
	// `typeid` on a reference gives the class the object really has, not the one it is seen as.
	auto found = kinds.find(&typeid(object));
	if (found == kinds.end())
		throw InvalidOperationException(Format("The class {0} has no description.", typeid(object).name()));
	return *found->second;
}

const Description* FindKind(std::string_view name)
{
	const auto& kinds = TheKinds().ByName;
	auto found = kinds.find(name);
	return found == kinds.end() ? nullptr : found->second;
}

const Description* FindRecord(std::string_view name)
{
	// A kind hides a plain record of the same name.
	if (const Description* kind = FindKind(name))
		return kind;
	const auto& records = TheKinds().PlainByName;
	auto found = records.find(name);
	return found == records.end() ? nullptr : found->second;
}

std::vector<const Description*> AllKinds()
{
	return TheKinds().All;
}

namespace {

// Gives the memory in front of a record to the owners' count, so that both take one allocation.
template<class T>
struct InFront
{
	using value_type = T;

	explicit InFront(void* block) : Block(block) {}
	template<class Other>
	InFront(const InFront<Other>& other) : Block(other.Block) {}

	// Hands out the block that already holds the record, whatever count is asked for. The
	// assertion stops the build if the owners' count outgrows the room. `Size` must also suit the
	// record's alignment, since the record starts right behind it: 48 is 3 times 16.
	T* allocate(std::size_t)
	{
		static_assert(sizeof(T) <= Size);
		return static_cast<T*>(Block);
	}
	// Frees the count and the record's memory together. This happens once the last weak pointer is
	// gone too; `Destroy` has ended the record earlier, with its last owner.
	void deallocate(T* block, std::size_t) { ::operator delete(block); }

	static constexpr std::size_t Size = 48;

	void* Block;
};

// A new object behind so much free memory, which is where the block begins.
void* CreateBehind(std::size_t room, const RecordForm& kind)
{
	void* block = ::operator new(room + kind.Whole->Size);
	try
	{
		kind.Create(static_cast<char*>(block) + room);
		return block;
	}
	catch (...)
	{
		::operator delete(block);
		throw;
	}
}

} // namespace

// Documents make records by the thousand.
std::shared_ptr<void> RecordForm::Make() const
{
	void* block = CreateBehind(InFront<void>::Size, *this);
	void* record = static_cast<char*>(block) + InFront<void>::Size;
	return {record, Destroy, InFront<char>(block)};
}

// Without room in front the record starts the block, so its address is the one that was allocated.
// The kind must have both `Create` and `ToPolymorphic`.
Polymorphic* RecordForm::New() const
{
	return ToPolymorphic(CreateBehind(0, *this));
}

std::span<const Member> AllMembers(const Description& record)
{
	const RecordForm& form = *record.Record;
	if (!form.Base)
		return form.Members;
	if (form.MembersWithBases.data())
		return form.MembersWithBases;

	// Where a base lies in a record is the same for all records, so any address shows it.
	char* anywhere = reinterpret_cast<char*>(std::uintptr_t(1) << 20);
	// The address must not be null, since a cast to a base keeps null as null and would hide the
	// offset.
	std::size_t offset = static_cast<char*>(form.ToBase(anywhere)) - anywhere;

	// A deque doesn't move its elements when it grows at the end. So `all` stays valid while the
	// recursion below adds lists of its own, and so do the spans already given out.
	static auto& kept = *new std::deque<std::vector<Member>>;
	std::vector<Member>& all = kept.emplace_back(form.Members.begin(), form.Members.end());
	for (Member member : AllMembers(*form.Base))
	{
		// The base's list counts from the base's start: a member at 8 in a base that lies at 16
		// gets 24. Members of deeper bases arrive already moved to that start.
		member.Offset += offset;
		all.push_back(member);
	}
	return form.MembersWithBases = all;
}

AnyRecord Identify(const Description& declared, const void* record)
{
	void* given = const_cast<void*>(record);
	Polymorphic* object = declared.Record->ToPolymorphic ? declared.Record->ToPolymorphic(given) : nullptr;
	if (!object)
		return {&declared, given};
	// Kind and address must fit together: the cast to `void*` gives the start of the whole object,
	// from which the members of its exact kind are placed.
	return {&KindOf(*object), dynamic_cast<void*>(object)};
}

void* CastTo(const Description& wanted, AnyRecord record)
{
	if (record.Kind == &wanted)
		return record.Record;
	// Polymorphic records are cast at run time, which also reaches interfaces outside the chain of
	// described bases. Plain ones climb that chain below, moving the address at each step, and end
	// with null when no base is left.
	if (record.Kind->Record->ToPolymorphic && wanted.Record->FromPolymorphic)
	{
		Polymorphic* object = record.Kind->Record->ToPolymorphic(record.Record);
		return object ? wanted.Record->FromPolymorphic(object) : nullptr;
	}
	const RecordForm& form = *record.Kind->Record;
	return form.Base ? CastTo(wanted, {form.Base, form.ToBase(record.Record)}) : nullptr;
}

// The type must be an optional, an asset or an owned part; whatever isn't one of the first two is
// read as `AnyOwned`.
const void* HeldBy(const Description& type, const void* member)
{
	if (type.Optional)
		return type.Optional->Find(member);
	return type.Asset ? type.Asset->Get(member) : static_cast<const AnyOwned*>(member)->Untyped().get();
}

void SetToZero(const Description& type, void* value)
{
	if (type.Shape != Shape::Record)
		return type.Reset(value);
	// Records have no `Reset`, so their members are set one by one. A member declared with `= 1`
	// becomes 0 here, not 1.
	for (const Member& member : AllMembers(type))
		SetToZero(*member.Type, member.In(value));
}

std::string_view NameOfEnum(const Description& enumeration, int value)
{
	// Where two enumerators share a value, the first one listed gives the name.
	for (const EnumName& name : enumeration.Names)
		if (name.Value == value)
			return name.Name;
	return {};
}

std::optional<int> FindEnum(const Description& enumeration, std::string_view name)
{
	for (const EnumName& candidate : enumeration.Names)
		if (candidate.Name == name)
			return candidate.Value;
	return std::nullopt;
}

int EnumValue(const Description& enumeration, const void* value)
{
	// Small enumerations are unsigned, so one or two bytes widen without a sign.
	switch (enumeration.Size)
	{
		case 1: return *static_cast<const std::uint8_t*>(value);
		case 2: return *static_cast<const std::uint16_t*>(value);
		default: return *static_cast<const int*>(value);
	}
}

bool SetEnumValue(const Description& enumeration, void* value, std::int64_t number)
{
	int kept = static_cast<int>(number);
	std::memcpy(value, &kept, enumeration.Size); // the low bytes stand first on every machine we know
	// Reading back shows whether the number fitted: 300 in one byte leaves 44, so the answer is
	// false, and so it is for -1, which leaves 255. The value has been overwritten even then.
	return EnumValue(enumeration, value) == number;
}

void WriteEnum(const Description& enumeration, int value, std::string& text)
{
	std::string_view name = NameOfEnum(enumeration, value);
	if (name.empty())
		text += std::to_string(value);
	else
		text += name;
}

void ReadEnum(const Description& enumeration, void* value, std::string_view text)
{
	std::optional<int> number = FindEnum(enumeration, text);
	// Only text made of digits and minus signs is tried as a number, so a misspelt name gets the
	// message below with its nearest match. A number needs no enumerator, only to fit, which lets
	// what `WriteEnum` wrote as a number be read again.
	if (!number && !text.empty() && text.find_first_not_of("-0123456789") == std::string_view::npos)
		number = ParseNumber<int>(text);
	if (!number || !SetEnumValue(enumeration, value, *number))
		throw FormatException(Format("There is no {0} named \"{1}\".{2}", enumeration.Name, text,
			NearestName(text, enumeration.Names, &EnumName::Name).Question()));
}

void WriteKey(const Description& type, const void* key, std::string& text)
{
	// The shapes here and in `ReadKey` must stay the same, or a map could be written and not read
	// back.
	switch (type.Shape)
	{
		case Shape::Int: text += std::to_string(*static_cast<const int*>(key)); return;
		case Shape::Long: text += std::to_string(*static_cast<const std::int64_t*>(key)); return;
		case Shape::Word: type.Word->Write(key, text); return;
		case Shape::Enumeration: WriteEnum(type, EnumValue(type, key), text); return;
		default: throw NotImplementedException(Format("Documents have no keys of the type {0}.", type.Name));
	}
}

void ReadKey(const Description& type, void* key, std::string_view text)
{
	// `key` must be a constructed object of the type, since a word's `Read` assigns to it.
	switch (type.Shape)
	{
		case Shape::Int: *static_cast<int*>(key) = ParseNumber<int>(text); return;
		case Shape::Long: *static_cast<std::int64_t*>(key) = ParseNumber<std::int64_t>(text); return;
		case Shape::Word: type.Word->Read(key, text); return;
		case Shape::Enumeration: return ReadEnum(type, key, text);
		default: throw NotImplementedException(Format("Documents have no keys of the type {0}.", type.Name));
	}
}

} // namespace rooftop

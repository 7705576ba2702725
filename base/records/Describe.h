#pragma once

#include "base/Ref.h"
#include "base/ids/Id.h"
#include "base/records/Each.h"
#include "base/records/List.h"
#include "base/records/Map.h"
#include "base/records/Owned.h"
#include "base/records/Polymorphic.h"
#include "base/text/Text.h"

#include <cstdint>
#include <cstddef>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

// One description per record: the header declares it, the source tells its members once.
//
//     struct LogEntry { int Count = 0; DateTime LastTimestamp; DESCRIBED(LogEntry) };      // LogEntry.h
//     DESCRIBE(LogEntry, Count, LastTimestamp)                                             // LogEntry.cpp
//     DESCRIBE_DERIVED(CharacterState, SkillOwnerState, Id, Level)
//     DESCRIBE(DistrictConfig, Id, Level, FontColor)        // also what it has from undescribed bases
//     DESCRIBE(SkinConfig, Id, (iOsId, NotSaved))           // copied and printed, but never in a document
//     DESCRIBE_DERIVED(HeroView, ViewBase, (Icon, Optional)) // templates may leave this reference empty
//     DESCRIBE_INTERFACE(IContent)                          // a kind that no document can create
//     enum class Rarity { None = 0, Common = 1 };  ENUM(Rarity, None, Common)    // both in the header
//
// This builds one constant table. Documents, assets, templates, copies and prints are ordinary functions over
// it.

namespace rooftop {

class Container;
struct Description;

// How a value is built, which decides how it is walked, copied and written.
enum class Shape : std::uint8_t
{
	Bool,
	Int,
	Long,
	Float,
	Double,
	Enumeration, // a whole number with names
	Word,        // whatever a document holds as one text: texts, ids, dates, durations, versions
	Record,      // named members
	Optional,    // a value or none, in place; an observable cell is one that always has a value
	Owned,       // a record elsewhere, or none
	List,
	Map,
	Asset,       // an authored asset shared by many
	Reference,   // a checked reference to a scene object, component or whatever else may die
};

struct Member
{
	std::string_view Name;
	std::uint32_t Offset = 0;
	bool IsSaved = true;
	bool IsOptional = false; // whether a template may lack it; asked only of views
	const Description* Type = nullptr;

	void* In(void* record) const { return static_cast<char*>(record) + Offset; }
	const void* In(const void* record) const { return static_cast<const char*>(record) + Offset; }
};

struct EnumName
{
	std::string_view Name;
	int Value;
};

// A value that a document holds as one text. `Write` appends and answers false for a missing value; `Read`
// throws a FormatException that says what is wrong with the text.
struct WordForm
{
	bool (*Write)(const void* value, std::string& text);
	void (*Read)(void* value, std::string_view text);
};

// An observable cell always has a value, and filling it tells nobody.
struct OptionalForm
{
	const void* (*Find)(const void* optional);         // the value, or null
	void* (*Emplace)(void* optional);                  // a new value of the element's type, to be filled
};

struct ListForm
{
	bool (*IsAbsent)(const void* list);
	std::size_t (*Count)(const void* list);
	void* (*At)(void* list, std::size_t index);
	void* (*Add)(void* list);                          // a new element at the end
	void (*MakeEmpty)(void* list, std::size_t capacity); // present, without elements, with room for so many
};

struct AssetForm
{
	const void* (*Get)(const void* member);
	void (*Set)(void* member, std::shared_ptr<void> asset); // an asset of the declared type, seen as that type
};

struct MapForm
{
	bool (*IsAbsent)(const void* map);
	std::size_t (*Count)(const void* map);
	const void* (*KeyAt)(const void* map, std::size_t index);
	void* (*ValueAt)(void* map, std::size_t index);
	void* (*Set)(void* map, const void* key);          // the value under the key, new where there was none
	void* (*SetByText)(void* map, std::string_view key); // the same for a key as documents write it
	void (*MakeEmpty)(void* map);
};

struct RecordForm
{
	std::shared_ptr<void> Make() const;            // a new record; not for interfaces, which have no `Create`
	Polymorphic* New() const;                      // the same for kinds that have another owner

	const Description* Whole = nullptr;
	std::span<const Member> Members;               // its own, in the order of declaration
	const Description* Base = nullptr;
	void* (*ToBase)(void* record) = nullptr;
	void (*Create)(void* memory) = nullptr;        // null for interfaces
	void (*Destroy)(void* record) = nullptr;
	void (*CreateBare)(void* memory) = nullptr;    // writes the members only; a test finds forgotten ones by it
	void (*Check)(void* record) = nullptr;         // refuses a record that was read with wrong values
	int TagGroup = 0;                              // see FindKind
	bool IsAlive = false;                          // may die while others refer to it; never in a document
	void (*Construct)(void* record, Container&) = nullptr; // hands it the services that its own `Construct` asks for
	std::uint32_t Hooks = 0;                       // the virtual functions of its root that it has, a bit each

	// For kinds that are told at run time and the interfaces they may stand behind; null for plain records.
	const std::type_info* Kind = nullptr;
	Polymorphic* (*ToPolymorphic)(void* record) = nullptr;
	void* (*FromPolymorphic)(Polymorphic* object) = nullptr; // null where the object is of another kind

	mutable std::span<const Member> MembersWithBases = {}; // see AllMembers
	mutable int Number = 0;                        // for tables by kind; whoever keeps one gives it
};

struct Description
{
	std::string_view Name;                       // short and stable; documents and players' logs may hold it
	rooftop::Shape Shape;
	std::uint32_t Size = 0;
	bool IsPlain = false;                        // copied as bytes
	void (*Reset)(void* value) = nullptr;        // gives it the zero value of its type; null for records
	void (*Assign)(void* value, const void* other) = nullptr; // of words and assets; the rest is copied part by part
	const Description* Element = nullptr;        // of optionals, owned parts, lists, maps, assets, references
	const Description* Key = nullptr;            // of maps
	const WordForm* Word = nullptr;
	const OptionalForm* Optional = nullptr;
	const ListForm* List = nullptr;
	const MapForm* Map = nullptr;
	const AssetForm* Asset = nullptr;
	const RecordForm* Record = nullptr;
	std::span<const EnumName> Names = {};        // of enumerations
};

// The description of a type that is no record. Headers of such types specialise it beside the type.
template<class T>
struct ValueDescription;

// The description of a record; its source defines it with DESCRIBE. The record may be merely declared here.
template<class T>
struct RecordOf;

template<class T>
concept HasValueDescription = requires { ValueDescription<T>::Info; };

// Whether its header says that it is described; a record without private members needn't.
template<class T>
concept IsDescribed = std::is_same_v<typename T::Described, T>;

template<class T>
constexpr const Description* DescriptionOf()
{
	if constexpr (HasValueDescription<T>)
		return &ValueDescription<T>::Info;
	else
		return &RecordOf<T>::Info;
}

// The exact kind of an object, also behind an interface. An undescribed kind is an error that names it.
const Description& KindOf(const Polymorphic& object);

// The short name of an object's class, as players' logs and messages show it.
inline std::string_view KindName(const Polymorphic& object) { return KindOf(object).Name; }

// The kind that a document or a template names; null if there is none. Two kinds may have one name if their
// `TagGroup` differs: a document means the one of the lowest group. A class or one of its bases declares it:
// `static constexpr int TagGroup = 2;`.
const Description* FindKind(std::string_view name);

// Like `FindKind`, but also for plain records, whose name only the files of content/ say; null if several have it.
const Description* FindRecord(std::string_view name);

// All kinds there are, for tests that hold something of every one.
std::vector<const Description*> AllKinds();

// The record's members and behind them those of its bases, all placed from the record's start.
std::span<const Member> AllMembers(const Description& record);

// A record together with its exact kind, also when it stands behind an interface.
struct AnyRecord
{
	const Description* Kind;
	void* Record;
};
AnyRecord Identify(const Description& declared, const void* record);

// The record seen as another type, null where it is none of it.
void* CastTo(const Description& wanted, AnyRecord record);

// What an optional, owned or asset member holds; null where it holds nothing.
const void* HeldBy(const Description& type, const void* member);

// The zero value of the type: of a record, that of each member, whatever its constructor would make.
void SetToZero(const Description& type, void* value);

// Enumerators by name and back; none where there is no such enumerator.
std::string_view NameOfEnum(const Description& enumeration, int value);
std::optional<int> FindEnum(const Description& enumeration, std::string_view name);

// The value of an enumeration of any size. Setting answers false where the type can't hold it.
int EnumValue(const Description& enumeration, const void* value);
bool SetEnumValue(const Description& enumeration, void* value, std::int64_t number);

// Enumerators as texts: by name, or by number where there is none. Writing appends.
void WriteEnum(const Description& enumeration, int value, std::string& text);
void ReadEnum(const Description& enumeration, void* value, std::string_view text);

// Keys as documents write them. Writing appends.
void WriteKey(const Description& type, const void* key, std::string& text);
void ReadKey(const Description& type, void* key, std::string_view text);

template<class E>
	requires std::is_enum_v<E>
std::string_view NameOf(E value)
{
	return NameOfEnum(ValueDescription<E>::Info, static_cast<int>(value));
}

// ---------------------------------------------------------------------------------------------------------------
// What follows builds the tables.

// Documents know a class by its own name, without the scopes around it.
constexpr std::string_view ShortName(std::string_view name)
{
	return name.substr(name.rfind(':') + 1);
}

template<class T>
constexpr Description DescribeValue(std::string_view name, Shape shape)
{
	Description description{.Name = name, .Shape = shape, .Size = sizeof(T)};
	description.IsPlain = std::is_trivially_copyable_v<T>;
	description.Reset = [](void* value) { *static_cast<T*>(value) = T(); };
	return description;
}

template<class T>
void AssignAs(void* value, const void* other) { *static_cast<T*>(value) = *static_cast<const T*>(other); }

template<class T>
constexpr Description DescribeWord(std::string_view name, const WordForm& form)
{
	Description description = DescribeValue<T>(name, Shape::Word);
	description.Assign = &AssignAs<T>;
	description.Word = &form;
	return description;
}

template<>
struct ValueDescription<bool>
{
	static constexpr Description Info = DescribeValue<bool>("bool", Shape::Bool);
};
template<>
struct ValueDescription<int>
{
	static constexpr Description Info = DescribeValue<int>("int", Shape::Int);
};
template<>
struct ValueDescription<std::int64_t>
{
	static constexpr Description Info = DescribeValue<std::int64_t>("long", Shape::Long);
};
template<>
struct ValueDescription<float>
{
	static constexpr Description Info = DescribeValue<float>("float", Shape::Float);
};
template<>
struct ValueDescription<double>
{
	static constexpr Description Info = DescribeValue<double>("double", Shape::Double);
};
template<> struct ValueDescription<std::string> { static const Description Info; };
template<> struct ValueDescription<Text> { static const Description Info; };

template<IsId Kind>
struct ValueDescription<Kind>
{
	static constexpr WordForm Form{
		[](const void* id, std::string& text) {
			text += static_cast<const Kind*>(id)->View();
			return !static_cast<const Kind*>(id)->IsMissing();
		},
		[](void* id, std::string_view text) { *static_cast<Kind*>(id) = Kind(text); }};
	static constexpr Description Info = DescribeWord<Kind>("id", Form);
};

template<class T>
struct ValueDescription<std::optional<T>>
{
	using Optional = std::optional<T>;
	static constexpr OptionalForm Form{
		[](const void* optional) -> const void* {
			auto& value = *static_cast<const Optional*>(optional);
			return value ? &*value : nullptr;
		},
		[](void* optional) -> void* { return &static_cast<Optional*>(optional)->emplace(); }};
	static constexpr Description Info = [] {
		Description description = DescribeValue<Optional>("optional", Shape::Optional);
		description.Element = DescriptionOf<T>();
		description.Optional = &Form;
		return description;
	}();
};

template<class T>
Owned<T>::Owned(NewRecord) : AnyOwned(RecordOf<T>::Info.Record->Make())
{
}

template<class T>
struct ValueDescription<Owned<T>>
{
	static constexpr Description Info = [] {
		Description description = DescribeValue<AnyOwned>("owned", Shape::Owned);
		description.Element = &RecordOf<T>::Info;
		return description;
	}();
};

template<class Item>
struct ListItemsForm
{
	static ListItems<Item>& Of(const void* list)
	{
		return *static_cast<ListItems<Item>*>(const_cast<void*>(list));
	}

	static constexpr ListForm Form{
		[](const void* list) { return !Of(list).IsPresent; },
		[](const void* list) { return Of(list).Items.size(); },
		[](void* list, std::size_t index) -> void* { return &Of(list).Items[index]; },
		[](void* list) -> void* { return &Of(list).Items.emplace_back(); },
		[](void* list, std::size_t capacity) {
			Of(list) = {.Items = {}, .IsPresent = true};
			Of(list).Items.reserve(capacity);
		}};
};

template<class T>
struct ValueDescription<List<T>>
{
	using Item = typename List<T>::Item;
	static constexpr Description Info = [] {
		Description description = DescribeValue<ListItems<Item>>("list", Shape::List);
		description.Element = DescriptionOf<T>();
		description.List = &ListItemsForm<Item>::Form;
		return description;
	}();
};

template<class K, class V>
struct ValueDescription<Map<K, V>>
{
	static Map<K, V>& Of(const void* map) { return *static_cast<Map<K, V>*>(const_cast<void*>(map)); }

	static constexpr MapForm Form{
		[](const void* map) { return Of(map).IsAbsent(); },
		[](const void* map) { return static_cast<std::size_t>(Of(map).Count()); },
		[](const void* map, std::size_t index) -> const void* { return &(Of(map).begin() + index)->first; },
		[](void* map, std::size_t index) -> void* { return &(Of(map).begin() + index)->second; },
		[](void* map, const void* key) -> void* { return &Of(map)[*static_cast<const K*>(key)]; },
		[](void* map, std::string_view text) -> void* {
			K key{};
			ReadKey(*DescriptionOf<K>(), &key, text);
			return &Of(map)[key];
		},
		[](void* map) { Of(map) = Empty; }};
	static constexpr Description Info = [] {
		Description description = DescribeValue<Map<K, V>>("map", Shape::Map);
		description.Element = DescriptionOf<V>();
		description.Key = DescriptionOf<K>();
		description.Map = &Form;
		return description;
	}();
};

template<class T>
struct ValueDescription<std::shared_ptr<const T>>
{
	using Asset = std::shared_ptr<const T>;
	static constexpr AssetForm Form{
		[](const void* member) -> const void* { return static_cast<const Asset*>(member)->get(); },
		[](void* member, std::shared_ptr<void> asset) {
			*static_cast<Asset*>(member) = std::static_pointer_cast<const T>(asset);
		}};
	static constexpr Description Info = [] {
		Description description = DescribeValue<Asset>("asset", Shape::Asset);
		description.Assign = &AssignAs<Asset>;
		description.Element = &RecordOf<T>::Info;
		description.Asset = &Form;
		return description;
	}();
};

// A `Ref` is an `AnyRef`, through which it is set.
template<class T>
struct ValueDescription<Ref<T>>
{
	static constexpr Description Info = [] {
		Description description = DescribeValue<AnyRef>("reference", Shape::Reference);
		description.Element = &RecordOf<std::remove_const_t<T>>::Info;
		return description;
	}();
};

template<class E>
	requires std::is_enum_v<E>
constexpr Description DescribeEnum(std::string_view name, std::span<const EnumName> names)
{
	constexpr bool isSmall = sizeof(E) < sizeof(int) && std::is_unsigned_v<std::underlying_type_t<E>>;
	static_assert(sizeof(E) == sizeof(int) || isSmall, "an enumeration is an int or a smaller unsigned number");
	Description description = DescribeValue<E>(ShortName(name), Shape::Enumeration);
	description.Names = names;
	return description;
}

// Is there anything named `Construct` in the class or its bases, whatever its access and overloads?
struct ConstructName { int Construct; };
template<class T> struct WithConstructName : T, ConstructName {};
template<class T>
constexpr bool HasNoConstruct()
{
	if constexpr (std::is_final_v<T>)
		return !requires { &T::Construct; };
	else
		return requires { &WithConstructName<T>::Construct; };
}

template<class Function, class Owner> Owner* OwnerOfMember(Function Owner::*);

// Calls `construct` with every argument resolved from the container. Defined in base/container/Container.h,
// which the source of each class with a `Construct` includes.
template<class T, class Result, class... Arguments>
void CallConstruct(T& object, Result (T::*construct)(Arguments...), Container& container);
template<class T> struct ContainerOf { using Type = Container; };

template<class T>
struct RecordOf
{
	using Self = T;

	static const Member Members[];
	static const RecordForm Form;
	static const Description Info;

	template<class Base, bool IsInterface>
	static constexpr RecordForm DescribeForm(std::size_t count)
	{
		RecordForm form;
		form.Whole = &Info;
		form.Members = std::span<const Member>(Members, count);
		if constexpr (!std::is_void_v<Base>)
		{
			static_assert(requires(Base* base) { static_cast<T*>(base); }, "a base is neither virtual nor there twice");
			form.Base = &RecordOf<Base>::Info;
			form.ToBase = &ToBase<Base>;
		}
		if constexpr (!IsInterface && !std::is_abstract_v<T>)
		{
			static_assert(alignof(T) <= alignof(std::max_align_t));
			form.Create = &Create;
			form.Destroy = &Destroy;
			if constexpr (!std::is_aggregate_v<T> && !std::is_base_of_v<Referable, T>)
				form.CreateBare = &CreateBare;
		}
		if constexpr (requires(T& record) { record.Check(); })
			form.Check = &Check;
		if constexpr (requires { T::template HooksOf<T>(); })
			form.Hooks = T::template HooksOf<T>();
		if constexpr (requires { T::TagGroup; })
			form.TagGroup = T::TagGroup;
		form.IsAlive = std::is_base_of_v<Referable, T>;
		if constexpr (std::is_polymorphic_v<T>)
		{
			form.ToPolymorphic = &ToPolymorphic;
			form.FromPolymorphic = &FromPolymorphic;
		}
		if constexpr (std::is_base_of_v<Polymorphic, T>)
		{
			form.Kind = &typeid(T);
			if constexpr (HasOwnConstruct())
				form.Construct = &Construct;
		}
		return form;
	}

	// Plain functions, since a lambda costs the compiler twice as much.
	static void Create(void* memory) { new (memory) T(); }
	static void CreateBare(void* memory) { new (memory) T; }
	static void Destroy(void* record) { static_cast<T*>(record)->~T(); }
	static void Check(void* record) { static_cast<T*>(record)->Check(); }
	static Polymorphic* ToPolymorphic(void* record) { return dynamic_cast<Polymorphic*>(static_cast<T*>(record)); }
	static void* FromPolymorphic(Polymorphic* object) { return dynamic_cast<T*>(object); }
	template<class Base>
	static void* ToBase(void* record) { return static_cast<Base*>(static_cast<T*>(record)); }
	static void Construct(void* object, Container& container)
	{
		static_assert(requires { sizeof(typename ContainerOf<T>::Type); },
			"The source of a class with `Construct` must include base/container/Container.h.");
		CallConstruct(*static_cast<T*>(object), &T::Construct, container);
	}

	// An inherited `Construct` belongs to the base's description.
	static constexpr bool HasOwnConstruct()
	{
		if constexpr (HasNoConstruct<T>())
			return false;
		else
		{
			static_assert(requires { OwnerOfMember(&T::Construct); }, "Construct must be one public function");
			return std::is_same_v<decltype(OwnerOfMember(&T::Construct)), T*>;
		}
	}

	static constexpr Description Describe(std::string_view name)
	{
		Description description{.Name = ShortName(name), .Shape = Shape::Record, .Size = sizeof(T),
			.IsPlain = std::is_trivially_copyable_v<T>};
		description.Record = &Form;
		return description;
	}
};

// An aggregate takes as many initialisers as it has members, so a forgotten one doesn't compile. A described
// base takes one as a whole; what comes from any other base is listed by the record itself.
template<class Record, class DescribedBase>
struct AnyMember
{
	template<class T>
		requires(std::is_same_v<T, DescribedBase> || !std::is_base_of_v<T, Record>)
	operator T() const;
};
template<class T, class Base, std::size_t... I>
constexpr bool TakesMembers(std::index_sequence<I...>)
{
	return requires { T{(void(I), AnyMember<T, Base>())...}; };
}
template<class T, class Base, std::size_t Count>
constexpr bool HasMembers = !std::is_aggregate_v<T>
	|| (TakesMembers<T, Base>(std::make_index_sequence<Count + !std::is_void_v<Base>>())
		&& !TakesMembers<T, Base>(std::make_index_sequence<Count + !std::is_void_v<Base> + 1>()));

// Makes a record known by its name.
struct KindEntry
{
	explicit KindEntry(const Description& kind);
	KindEntry(const KindEntry&) = delete;

	const Description& Kind;
	const KindEntry* Next;
};

} // namespace rooftop

#define DESCRIBED(Type) friend struct rooftop::RecordOf<Type>; using Described = Type;

#define DESCRIBE(Type, ...) ROOFTOP_DESCRIBE(Type, void, false, __VA_ARGS__)
#define DESCRIBE_DERIVED(Type, Base, ...) ROOFTOP_DESCRIBE(Type, Base, false, __VA_ARGS__)
#define DESCRIBE_INTERFACE(Type) ROOFTOP_DESCRIBE(Type, void, true)

#define ENUM(Type, ...) \
	template<> struct ValueDescription<Type> \
	{ \
		using Self = Type; \
		static constexpr rooftop::EnumName Names[] = {EACH(ROOFTOP_ENUM_NAME, __VA_ARGS__)}; \
		static constexpr rooftop::Description Info = rooftop::DescribeEnum<Type>(#Type, Names); \
	};
#define ROOFTOP_ENUM_NAME(name) {#name, static_cast<int>(Self::name)},

#define ROOFTOP_DESCRIBE(Type, BaseType, isInterface, ...) \
	static_assert(isInterface || rooftop::HasMembers<Type, BaseType, ROOFTOP_COUNT(__VA_ARGS__)>, \
		"DESCRIBE(" #Type ", ...) must list every member"); \
	template<> const rooftop::Description rooftop::RecordOf<Type>::Info; \
	template<> constinit const rooftop::Member rooftop::RecordOf<Type>::Members[] = { \
		EACH(ROOFTOP_MEMBER __VA_OPT__(,) __VA_ARGS__) {}}; \
	template<> constinit const rooftop::RecordForm rooftop::RecordOf<Type>::Form = \
		rooftop::RecordOf<Type>::DescribeForm<BaseType, isInterface>(ROOFTOP_COUNT(__VA_ARGS__)); \
	template<> constinit const rooftop::Description rooftop::RecordOf<Type>::Info = \
		rooftop::RecordOf<Type>::Describe(#Type); \
	static const rooftop::KindEntry ROOFTOP_JOIN(kindEntry, __COUNTER__)(rooftop::RecordOf<Type>::Info);

// A member is its name, or (name, option).
#define ROOFTOP_MEMBER(member) ROOFTOP_JOIN(ROOFTOP_MEMBER_, ROOFTOP_IS_PAIR(member))(member)
#define ROOFTOP_MEMBER_0(name) ROOFTOP_MEMBER_ENTRY(name, )
#define ROOFTOP_MEMBER_1(pair) ROOFTOP_MEMBER_PAIR pair
#define ROOFTOP_MEMBER_PAIR(name, option) ROOFTOP_MEMBER_ENTRY(name, ROOFTOP_OPTION_##option)
#define ROOFTOP_OPTION_NotSaved .IsSaved = false,
#define ROOFTOP_OPTION_Optional .IsOptional = true,
#define ROOFTOP_MEMBER_ENTRY(name, option) \
	{.Name = #name, .Offset = offsetof(Self, name), option .Type = rooftop::DescriptionOf<decltype(Self::name)>()},

#define ROOFTOP_IS_PAIR(x) ROOFTOP_SECOND(ROOFTOP_PROBE x, 0, )
#define ROOFTOP_PROBE(...) ~, 1
#define ROOFTOP_SECOND(...) ROOFTOP_SECOND_NOW(__VA_ARGS__)
#define ROOFTOP_SECOND_NOW(first, second, ...) second

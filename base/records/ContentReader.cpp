/*
 * Reads content files into described values and gathers what is wrong with them, found by the
 * parser or by later checks, as errors with line and member path. Each file keeps its text and its
 * root value. A complaint about an address becomes a place in two steps: the roots are searched
 * for that address, then the path found is looked up in the text. `Findings` leaves out errors
 * that merely follow from others, and `Errors` and `ThrowErrors` present its result.
 */
#include "base/records/ContentReader.h"

#include "base/Errors.h"
#include "base/records/JsonPlace.h"
#include "base/records/RecordReader.h"
#include "base/text/Format.h"

#include <algorithm>
#include <unordered_set>
#include <utility>

namespace rooftop {

namespace {

// Finds the path that leads from a value that was read to another one inside it.
class PathFinder
{
public:
	// Assets that stand in files of their own are no part of the value.
	PathFinder(AnyRecord wanted, std::unordered_set<const void*> ownFiles)
		: _wanted(wanted), _assets(std::move(ownFiles)) {}

	// Searches depth first and leaves the steps to the first match in `Path`. The kind is compared
	// along with the address, because a record and its first member can share one address.
	bool Find(const Description& type, const void* value)
	{
		if (&type == _wanted.Kind && value == _wanted.Record)
			return true;
		switch (type.Shape)
		{
			case Shape::Record: return FindMember(type, value);
			case Shape::Optional:
			case Shape::Owned: return FindPart(*type.Element, HeldBy(type, value));
			case Shape::Asset:
			{
				const void* asset = HeldBy(type, value);
				// `insert` fails for an asset that was entered before and for the roots given to
				// the constructor, so both are passed over.
				return _assets.insert(asset).second && FindPart(*type.Element, asset);
			}
			case Shape::List: return FindElement(type, value);
			case Shape::Map: return FindEntry(type, value);
			default: return false;
		}
	}

	std::string Path;

private:
	bool FindPart(const Description& type, const void* part)
	{
		if (!part || type.Shape != Shape::Record)
			return part && Find(type, part);
		// A wanted record's kind comes from `Identify` too, so `Find` compares like with like.
		AnyRecord record = Identify(type, part);
		return Find(*record.Kind, record.Record);
	}

	bool FindMember(const Description& kind, const void* record)
	{
		for (const Member& member : AllMembers(kind))
			if (FindBehind(member.Name, *member.Type, member.In(record)))
				return true;
		return false;
	}

	bool FindElement(const Description& type, const void* list)
	{
		for (std::size_t i = 0; i < type.List->Count(list); ++i)
			if (FindBehind(Format("[{0}]", i), *type.Element, type.List->At(const_cast<void*>(list), i)))
				return true;
		return false;
	}

	bool FindEntry(const Description& type, const void* map)
	{
		for (std::size_t i = 0; i < type.Map->Count(map); ++i)
		{
			std::string key;
			WriteKey(*type.Key, type.Map->KeyAt(map, i), key);
			if (FindBehind(key, *type.Element, type.Map->ValueAt(const_cast<void*>(map), i)))
				return true;
		}
		return false;
	}

	bool FindBehind(std::string_view step, const Description& type, const void* value)
	{
		std::size_t size = Path.size();
		// The first step and list steps attach without a dot: "Heroes", "[3]" and "Level" become
		// "Heroes[3].Level".
		if (size > 0 && !step.starts_with('['))
			Path += '.';
		Path += step;
		if (Find(type, value))
			return true;
		// Takes the step back, so that a branch without a match leaves nothing in the path.
		Path.resize(size);
		return false;
	}

	const AnyRecord _wanted;
	std::unordered_set<const void*> _assets; // may lead to each other in a circle
};

// Keeps the separator: "Heroes[3].Level" gives "Heroes[3].". A single member gives an empty text,
// since `npos + 1` is 0.
std::string_view ParentOf(std::string_view path) { return path.substr(0, path.find_last_of(".[") + 1); }

} // namespace

struct ContentReader::File : RecordReader
{
	struct Error
	{
		int Line;
		std::string Path;             // of the member
		std::string Text;             // begins with the member
		const void* Value = nullptr;  // that a check complains of; null where the file can't be read
		bool IsRefused = true;
		bool IsWritten = true;        // false where the file says nothing of that member
	};

	File(std::string name, std::string text, const Description& type, void* value)
		: RecordReader(Rules::Content, type, value), Name(std::move(name)), Text(std::move(text)), Root{&type, value}
	{
	}

	// The answer points into `Errors` and is valid only until the next error is added.
	Error& AddError(const JsonPlace& place, std::string_view message)
	{
		std::string where = place.Path.empty() ? "" : place.Path + ": ";
		return Errors.emplace_back(place.Line, place.Path, where.append(message));
	}

	// Whether something at this place can't be read, such as a misspelt member.
	bool IsDamagedAt(std::string_view path, bool isWritten) const
	{
		return std::ranges::any_of(Errors, [&](const Error& cause) {
			if (cause.Value || cause.Path.empty())
				return false;
			const bool isKind = cause.Path.ends_with("$type");
			std::string_view damaged = cause.Path;
			// Damage to the kind counts for the whole record: "Parts[2].$type" becomes "Parts[2]".
			// A lone "$type" becomes empty, and every path begins with that.
			damaged.remove_suffix(isKind ? std::min(damaged.size(), sizeof(".$type") - 1) : 0);
			// A member the file doesn't write may also be missing because a sibling is misspelt:
			// damage at "A.Levl" explains a complaint about "A.Level", as both have the parent
			// "A.".
			return path.starts_with(damaged) || (!isWritten && ParentOf(path) == ParentOf(damaged));
		});
	}

	void Malformed(int line, std::string message) override
	{
		AddError({line, ""}, message);
		IsCutShort = true;
	}
	void Refuse(int value, std::string message, Fault) override { AddError(FindJsonPlace(Text, value), message); }

	std::string Name;
	std::string Text;
	AnyRecord Root;
	bool IsCutShort = false; // so what others miss in it says nothing
	std::vector<Error> Errors;
};

ContentReader::ContentReader() = default;
ContentReader::~ContentReader() = default;

void ContentReader::Read(std::string file, std::string text, const Description& type, void* value)
{
	File& added = *_files.emplace_back(std::make_unique<File>(std::move(file), std::move(text), type, value));
	// The text must be in its final place by now, because `Refuse` looks places up in it while
	// parsing is still under way.
	ParseJson(added.Text, added);
	std::ranges::move(added.Links, std::back_inserter(_links));
	added.Links.clear();
	_named.insert(added.Named.begin(), added.Named.end());
	added.Named.clear();
}

std::vector<ContentLink> ContentReader::TakeLinks()
{
	return std::exchange(_links, {});
}

ContentReader::Place ContentReader::Find(const Description& type, const void* value) const
{
	AnyRecord wanted{&type, const_cast<void*>(value)};
	if (type.Shape == Shape::Record)
		wanted = Identify(type, value);

	// With these left out of the search, a value inside an asset that has its own file is found in
	// that file, not through another one that names the asset.
	std::unordered_set<const void*> roots;
	for (const auto& candidate : _files)
		roots.insert(candidate->Root.Record);

	// Several files may fill one record: the one that says most about the value is meant.
	Place place;
	std::size_t length = 0;
	for (const auto& candidate : _files)
	{
		PathFinder finder(wanted, roots);
		if (!finder.Find(*candidate->Root.Kind, candidate->Root.Record))
			continue;
		const JsonPlace found = FindJsonPlace(candidate->Text, finder.Path);
		// The first file that holds the value is taken even if its text names no part of the path.
		// A later one must match a longer part, so on a tie the earlier file stays.
		if (place.File && found.Path.size() <= length)
			continue;
		length = found.Path.size();
		// Written means that the text holds the whole path; the root itself, with its empty path,
		// doesn't count. This comes before the next line moves the path away.
		const bool isWritten = length > 0 && length == finder.Path.size();
		place = {candidate.get(), {found.Line, std::move(finder.Path)}, isWritten};
	}
	return place;
}

void ContentReader::Add(const Description& type, const void* value, std::string_view message, bool isRefused)
{
	// Several checks may find the same mistake. Of a text, a number or a missing part the first complaint is enough.
	const bool mayBeEmpty = type.Shape == Shape::Owned || type.Shape == Shape::Asset;
	const bool hasParts = type.Shape == Shape::Record || type.Shape == Shape::List || type.Shape == Shape::Map
		|| (mayBeEmpty && HeldBy(type, value));
	// Values with parts never enter `_complaints`, so they can collect several errors. For the
	// others a second complaint adds nothing, but a refusal still raises the first one.
	if (!hasParts && !_complaints.insert(value).second)
		return isRefused ? MarkRefused(value) : void();
	const Place place = Find(type, value);
	if (!place.File)
		throw InvalidOperationException(Format("Content that was not read here has an error: {0}", message));
	if (place.File->IsCutShort)
		return;
	File::Error& error = place.File->AddError(place.Inside, message);
	error.Value = value;
	error.IsRefused = isRefused;
	error.IsWritten = place.IsWritten;
}

// What one check could live with stops another.
void ContentReader::MarkRefused(const void* value)
{
	// `_complaints` remembers only the address, not the file, so all files are searched for the
	// earlier error.
	for (const auto& file : _files)
		for (File::Error& error : file->Errors)
			error.IsRefused |= error.Value == value;
}

bool ContentReader::IsRefused() const
{
	// Only `Add` lowers the flag, so whatever the reader itself complains of counts as refused.
	return std::ranges::any_of(_files, [](const auto& file) { return std::ranges::any_of(file->Errors, &File::Error::IsRefused); });
}

bool ContentReader::IsWhole() const
{
	return std::ranges::none_of(_files, [](const auto& file) { return file->IsCutShort; });
}

std::string ContentReader::PlaceOf(const Description& type, const void* value) const
{
	const Place place = Find(type, value);
	return place.File ? Format("{0}:{1}", place.File->Name, place.Inside.Line) : "";
}

bool ContentReader::HasError(const void* record, std::string_view text) const
{
	// The text begins with the member's path, so a match means the same complaint about the same
	// member.
	return std::ranges::any_of(_files, [&](const auto& file) {
		return file->Root.Record == record && std::ranges::find(file->Errors, text, &File::Error::Text) != file->Errors.end();
	});
}

std::vector<ContentReader::Finding> ContentReader::Findings() const
{
	// Whether the error is there only because its record can't be read, or another one of which that is a copy.
	const auto isFollowUp = [this](const void* record, const File::Error& error) {
		const auto isDamaged = [&](const auto& file) {
			return file->Root.Record == record && file->IsDamagedAt(error.Path, error.IsWritten);
		};
		// Goes from a copy to its original, and on to that one's own, until a damaged record turns
		// up or the chain ends. A chain that led back to itself without damage would never end.
		while (std::ranges::none_of(_files, isDamaged))
			if (const auto original = _originals.find(record); original == _originals.end())
				return false;
			else
				record = original->second;
		return true;
	};

	std::vector<Finding> unreadable, others;
	for (const auto& file : _files)
	{
		// Stable, so that errors of one line stay in the order in which they were added.
		std::ranges::stable_sort(file->Errors, {}, &File::Error::Line);
		const auto original = _originals.find(file->Root.Record);
		for (const File::Error& error : file->Errors)
		{
			// A copy's error is dropped when its file doesn't write the member and the original
			// has the same error. If the file does write it, the mistake is the copy's own.
			const bool isOwn = error.IsWritten || original == _originals.end() || !HasError(original->second, error.Text);
			// Errors without a value, those of the reader, are told in any case; only findings of
			// checks can be left out.
			if (!error.Value || (isOwn && !isFollowUp(file->Root.Record, error)))
				(error.Value ? others : unreadable)
					.push_back({Format("{0}:{1}: {2}", file->Name, error.Line, error.Text), error.IsRefused});
		}
	}
	std::ranges::move(others, std::back_inserter(unreadable));
	return unreadable;
}

std::vector<std::string> ContentReader::Errors() const
{
	std::vector<std::string> errors;
	for (Finding& finding : Findings())
		errors.push_back(std::move(finding.Text));
	return errors;
}

void ContentReader::ThrowErrors() const
{
	std::string all;
	for (const Finding& finding : Findings())
		all.append(all.empty() ? "" : "\n").append(finding.IsRefused ? "Error: " : "Warning: ").append(finding.Text);
	// Warnings alone throw as well.
	if (!all.empty())
		throw SerializationException(all);
}

} // namespace rooftop

/*
 * Stores text and its attributes separately, the attributes as runs that cover the whole string in
 * order. Edits first split runs at both ends of the range, then change whole runs, and finally
 * merge equal neighbours again. Text without attributes has no runs at all, which keeps plain
 * strings cheap; a single plain run stands in for them when an edit or a caller needs one.
 */
#include "Platform/Text/AttributedString.h"

AttributedString::AttributedString(const QString &string, const TextAttributes &attributes) : string_(string)
{
    if (!string.isEmpty() && attributes != TextAttributes())
        runs_ = {{0, string.size(), attributes}};
}

AttributedString::AttributedString(const TextAttachment &attachment)
    : AttributedString(QString(QChar::ObjectReplacementCharacter), {.attachment = attachment})
{
}

QList<AttributedString::Run> AttributedString::runs() const
{
    return runs_.isEmpty() && !isEmpty() ? QList<Run>{{0, length(), {}}} : runs_;
}

const AttributedString::Run &AttributedString::runAt(qsizetype position) const
{
    // Also returned for valid positions in text without attributes, so a length of 0 doesn't mean
    // that the position is outside.
    static const Run none{};
    return position >= 0 && position < length() && hasAttributes() ? runs_[indexOfRunAt(position)] : none;
}

AttributedString AttributedString::mid(qsizetype start, qsizetype length) const
{
    start = std::clamp<qsizetype>(start, 0, this->length());
    // A negative length means up to the end.
    const qsizetype end = length < 0 ? this->length() : std::min(start + length, this->length());
    AttributedString part(string_.mid(start, end - start));
    if (!hasAttributes() || part.isEmpty())
        return part;
    // With runs A at 0 to 5 and B at 5 to 10, mid(3, 4) ends at 7 and yields A at 0 and B at 2,
    // each 2 long.
    for (qsizetype i = indexOfRunAt(start); i < runs_.size() && runs_[i].start < end; ++i) {
        const Run &run = runs_[i];
        const qsizetype from = std::max(run.start, start);
        part.runs_.append({from - start, std::min(run.start + run.length, end) - from, run.attributes});
    }
    // Neighbours already differ here; this only drops a single run without attributes.
    part.tidyRuns(0, 0);
    return part;
}

void AttributedString::replace(qsizetype start, qsizetype length, const AttributedString &other)
{
    start = std::clamp<qsizetype>(start, 0, this->length());
    length = std::clamp<qsizetype>(length, 0, this->length() - start);
    if (!hasAttributes() && !other.hasAttributes()) {
        string_.replace(start, length, other.string_);
        return;
    }
    // Copied before runs_ changes, which matters when a string is inserted into itself.
    const QList<Run> added = other.runs();
    // Both splits need the old length, so they come before the change to string_. The second split
    // is never before the first, so `first` stays valid.
    const qsizetype first = splitRunsAt(start);
    runs_.remove(first, splitRunsAt(start + length) - first);
    string_.replace(start, length, other.string_);
    for (qsizetype i = 0; i < added.size(); ++i)
        runs_.insert(first + i, added[i]);
    // Runs before `first` keep their starts; the later ones move with the change in length.
    for (qsizetype i = first; i < runs_.size(); ++i)
        runs_[i].start = i == 0 ? 0 : runs_[i - 1].start + runs_[i - 1].length;
    // The upper bound includes the run after the inserted ones, since both seams may now join
    // equal runs.
    tidyRuns(first, first + added.size());
}

void AttributedString::setAttributes(qsizetype start, qsizetype length, const TextAttributes &attributes)
{
    changeAttributes(start, length, [&](TextAttributes &changed) { changed = attributes; });
}

void AttributedString::addAttributes(qsizetype start, qsizetype length, const TextAttributes &attributes)
{
    changeAttributes(start, length, [&](TextAttributes &changed) { changed.merge(attributes); });
}

void AttributedString::addAttributesTo(const QString &part, const TextAttributes &attributes)
{
    // An empty part is found at 0, but its length of 0 then changes nothing.
    if (const qsizetype start = string_.indexOf(part); start >= 0)
        addAttributes(start, part.size(), attributes);
}

void AttributedString::changeAttributes(qsizetype start, qsizetype length,
                                        const std::function<void(TextAttributes &)> &change)
{
    start = std::clamp<qsizetype>(start, 0, this->length());
    length = std::clamp<qsizetype>(length, 0, this->length() - start);
    if (length == 0)
        return;
    const qsizetype first = splitRunsAt(start);
    const qsizetype last = splitRunsAt(start + length);
    // Called once for each run, not for each character, so the change must depend only on the
    // attributes it is given.
    for (qsizetype i = first; i < last; ++i)
        change(runs_[i].attributes);
    tidyRuns(first, last);
}

qsizetype AttributedString::indexOfRunAt(qsizetype position) const
{
    // Finds the first run that starts after the position and steps back one. With starts 0, 5 and
    // 9, position 5 gives run 1. There must be at least one run.
    const auto after = std::upper_bound(runs_.begin(), runs_.end(), position,
                                        [](qsizetype position, const Run &run) { return position < run.start; });
    return after - runs_.begin() - 1;
}

// Splits the run at the position and returns the index of the run that starts there.
qsizetype AttributedString::splitRunsAt(qsizetype position)
{
    // Gives plain text one run without attributes to split. The caller must call tidyRuns()
    // afterwards, as a split leaves equal neighbours.
    if (!hasAttributes())
        runs_ = runs();
    // At the end there is no run to split, and the count serves as the index past the last run.
    if (position >= length())
        return runs_.size();
    const qsizetype index = indexOfRunAt(position);
    const qsizetype before = position - runs_[index].start;
    if (before == 0)
        return index;
    Run rest = runs_[index];
    // Splitting a run of 10 at 4 leaves 4 in front and puts a run of 6 at 4 behind it.
    rest.start = position;
    rest.length -= before;
    runs_[index].length = before;
    runs_.insert(index + 1, rest);
    return index + 1;
}

// Merges equal adjacent runs from `first` - 1 to `last`.
void AttributedString::tidyRuns(qsizetype first, qsizetype last)
{
    // Goes backwards, so that removing a run doesn't move those still to be compared, and a merged
    // run is compared with its predecessor next.
    for (qsizetype i = std::min(last, runs_.size() - 1); i > 0 && i >= first; --i) {
        if (runs_[i].attributes == runs_[i - 1].attributes) {
            runs_[i - 1].length += runs_[i].length;
            runs_.remove(i);
        }
    }
    // Plain text must have just one form, or the member-wise operator== would tell equal strings
    // apart.
    if (runs_.size() == 1 && runs_.first().attributes == TextAttributes())
        runs_.clear();
}

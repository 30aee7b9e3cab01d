/*
 * Declares a string value whose attributes are kept as runs beside the text. The editing methods
 * build on two operations: replace() for changes to the text and changeAttributes() for changes to
 * a range. Both clamp their range to the string instead of failing, and both restore the merged
 * form of the runs on which comparison relies.
 */
#pragma once

#include "Platform/Text/TextAttributes.h"

#include <QList>

#include <functional>

// A string with attributes on ranges. Copy-on-write.
class AttributedString
{
public:
    struct Run
    {
        qsizetype start;
        qsizetype length;
        TextAttributes attributes;

        friend bool operator==(const Run &, const Run &) = default;
    };

    AttributedString() = default;
    AttributedString(const QString &string) : string_(string) {}
    AttributedString(const QString &string, const TextAttributes &attributes);
    explicit AttributedString(const TextAttachment &attachment);

    const QString &string() const { return string_; }
    qsizetype length() const { return string_.size(); }
    bool isEmpty() const { return string_.isEmpty(); }

    // In order and without gaps; adjacent runs differ.
    QList<Run> runs() const;
    bool hasAttributes() const { return !runs_.isEmpty(); }
    // Refers into this string's runs, or to a shared empty run if there is nothing at the
    // position. Don't keep the reference across a change to the string.
    const Run &runAt(qsizetype position) const;
    const TextAttributes &attributesAt(qsizetype position) const { return runAt(position).attributes; }

    // By default, up to the end.
    AttributedString mid(qsizetype start, qsizetype length = -1) const;
    void append(const AttributedString &other) { replace(this->length(), 0, other); }
    void replace(qsizetype start, qsizetype length, const AttributedString &other);

    void setAttributes(qsizetype start, qsizetype length, const TextAttributes &attributes);
    // Attributes that the argument leaves unset are kept.
    void addAttributes(qsizetype start, qsizetype length, const TextAttributes &attributes);
    void addAttributes(const TextAttributes &attributes) { addAttributes(0, length(), attributes); }
    // Only to the first occurrence of `part`, if there is one.
    void addAttributesTo(const QString &part, const TextAttributes &attributes);
    // The function gets the attributes of each run in the range and edits them in place. It isn't
    // called for an empty range.
    void changeAttributes(qsizetype start, qsizetype length, const std::function<void(TextAttributes &)> &change);

    friend bool operator==(const AttributedString &, const AttributedString &) = default;
    // Leaves out the attributes: equal strings still have equal hashes, while texts that differ
    // only in attributes collide and are told apart by operator==.
    friend size_t qHash(const AttributedString &text, size_t seed = 0) { return qHash(text.string_, seed); }

private:
    qsizetype indexOfRunAt(qsizetype position) const;
    qsizetype splitRunsAt(qsizetype position);
    void tidyRuns(qsizetype first, qsizetype last);

    QString string_;
    QList<Run> runs_; // empty if the string has no attributes
};

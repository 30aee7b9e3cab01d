#include "UI/DesignSystem/Text/TagStyles.h"

// Empty if no start tag begins here. A regular expression would check the whole text's encoding for each tag.
static QString nameOfStartTag(QStringView text)
{
    const auto isPartOfName = [](QChar c) { return c == '-' || c == '_' || (c < QChar(128) && c.isLetterOrNumber()); };
    const auto name = text.begin() + 1, end = std::find_if_not(name, text.end(), isPartOfName);
    return end != text.end() && *end == '>' ? QString(name, end - name) : QString();
}

void applyStyles(AttributedString &text, const TagStyles &styles)
{
    QSet<QString> open; // names without an end tag in the rest of the text
    for (qsizetype from = 0; (from = text.string().indexOf('<', from)) >= 0;) {
        const QString name = nameOfStartTag(QStringView(text.string()).sliced(from)), endTag = "</" + name + '>';
        const qsizetype first = from + name.size() + 2;
        const bool isClosed = !name.isEmpty() && !open.contains(name);
        const qsizetype last = isClosed ? text.string().indexOf(endTag, first, Qt::CaseInsensitive) : -1;
        if (last < 0) {
            open.insert(name);
            ++from;
            continue;
        }
        // Elements may be nested, so the search resumes at the element's start.
        const QString inner = text.string().sliced(first, last - first);
        TextAttributes attributes = text.attributesAt(inner.isEmpty() ? from : first);
        attributes.merge(styles.value(name));
        text.replace(from, last + endTag.size() - from, {inner, attributes});
    }
}

AttributedString attributedStringWithString(const QString &text, const TagStyles &styles)
{
    AttributedString styled(text, styles.value({}));
    applyStyles(styled, styles);
    return styled;
}

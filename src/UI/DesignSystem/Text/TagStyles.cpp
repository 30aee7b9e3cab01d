#include "UI/DesignSystem/Text/TagStyles.h"

#include <QRegularExpression>

void applyStyles(AttributedString &text, const TagStyles &styles)
{
    static const QRegularExpression startTag("<([\\w\\-_]+)>");
    QSet<QString> open; // names without an end tag in the rest of the text
    for (qsizetype from = 0;;) {
        const QRegularExpressionMatch tag = startTag.match(text.string(), from);
        if (!tag.hasMatch())
            return;
        from = tag.capturedStart();
        const QString name = tag.captured(1), endTag = "</" + name + '>';
        const qsizetype first = tag.capturedEnd();
        const qsizetype last = open.contains(name) ? -1 : text.string().indexOf(endTag, first, Qt::CaseInsensitive);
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

#include "UI/DesignSystem/Text/TagStyles.h"

#include <QRegularExpression>

void applyStyles(AttributedString &text, const TagStyles &styles)
{
    static const QRegularExpression element(QStringLiteral("<([\\w\\-_]+)>(.*?)</\\1>"),
                                            QRegularExpression::CaseInsensitiveOption
                                                | QRegularExpression::DotMatchesEverythingOption);
    // Elements may be nested, so the search resumes at the element's start.
    qsizetype from = 0;
    for (;;) {
        const QRegularExpressionMatch match = element.match(text.string(), from);
        if (!match.hasMatch())
            return;
        from = match.capturedStart();
        const QString inner = match.captured(2);
        TextAttributes attributes = text.attributesAt(inner.isEmpty() ? from : match.capturedStart(2));
        attributes.merge(styles.value(match.captured(1)));
        text.replace(from, match.capturedLength(), {inner, attributes});
    }
}

AttributedString attributedStringWithString(const QString &text, const TagStyles &styles)
{
    AttributedString styled(text, styles.value({}));
    applyStyles(styled, styles);
    return styled;
}

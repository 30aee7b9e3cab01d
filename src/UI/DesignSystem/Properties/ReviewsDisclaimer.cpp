/*
 * Joins the server's entries into one marked-up string, then turns it into styled text in a single
 * step. Each entry's "value" is the text, and its "title" number picks the tag around it. The tag
 * names written by framed() must match the keys of the style list.
 */
#include "UI/DesignSystem/Properties/ReviewsDisclaimer.h"

#include "Core/Support/TypedValues.h"
#include "Platform/Storage/Bundle.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"

#include <QRegularExpression>

static QString framed(const QString &text, int kind)
{
    switch (kind) {
    case 1: return "<header>" + text + "</header>";
    case 2: return "<title>" + text + "</title>";
    // Any other number leaves a plain paragraph, in the style listed under the empty tag.
    default: return text;
    }
}

AttributedString reviewsFrom_ReviewsDisclaimer(const QVariantList &entries)
{
    static const QRegularExpression placeholder("\\{[^{}]*\\}");
    const QString brand = Bundle::main()->info().value("CFBundleDisplayName").toString();
    QString text;
    for (const QVariant &each : entries) {
        const QVariantMap entry = each.toMap();
        QString paragraph = stringForKey(entry, "value");
        paragraph.replace("{b_companyname}", brand).replace("{start_bold}", "<b>").replace("{end_bold}", "</b>");
        text += framed(paragraph, intForKey(entry, "title")) + "\n\n";
    }
    const ParagraphStyle centered{.alignment = TextAlignment::Center};
    // Known placeholders have become the brand or b tags by now, so whatever is left in braces is
    // dropped: "{start_bold}Be kind{end_bold}{x}" ends as "Be kind" in bold.
    return attributedStringWithString(
        text.remove(placeholder),
        {{"title", {.font = resvanaTitleLight(), .color = resvanaNavyBlueColor(), .paragraphStyle = centered}},
         {"header", {.font = resvanaTitleLight(), .color = resvanaGrayColor(), .paragraphStyle = centered}},
         {"", {.font = resvanaBodyLight(), .color = resvanaNavyBlueColor()}},
         {"b", {.font = resvanaBodyMedium(), .color = resvanaNavyBlueColor()}}});
}

/*
 * Reads markup with an XML reader and appends each piece of text with the style of the element
 * around it. A stack holds one style for each open element: a start tag pushes a changed copy of
 * the top and an end tag pops it, which restores the outer style. Colours and fonts come from
 * attribute values, and one that can't be read leaves the inherited value in place.
 */
#include "UI/DesignSystem/Text/RZAttributedStringProvider.h"

#include "UI/DesignSystem/NamedStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/Text/RZMarkupAttributes.h"

#include <QRegularExpression>
#include <QXmlStreamReader>

// "UIColor." and a name, or hexadecimal digits: RRGGBBAA when there are eight, else RRGGBB.
static std::optional<QColor> markupColor(const QString &value)
{
    static const QString namePrefix = QStringLiteral("UIColor.");
    if (value.startsWith(namePrefix))
        return colorNamed(value.mid(namePrefix.size()));
    const QString text = value.startsWith('#') ? value.mid(1) : value;
    // Stops at the first character that isn't an ASCII hexadecimal digit. If no digits come before
    // it, or the number exceeds 32 bits, there is no colour.
    const auto end = std::ranges::find_if_not(
        text, [](QChar character) { return character.unicode() < 128 && std::isxdigit(character.unicode()); });
    bool isNumber = false;
    const unsigned number = text.first(std::distance(text.begin(), end)).toUInt(&isNumber, 16);
    if (!isNumber)
        return std::nullopt;
    // "ff000080" gives the colour ff0000 with an alpha of 128 / 255, about 0.5.
    return text.size() == 8 ? colorWithHexColor(number >> 8, float(number & 0xff) / 255) : colorWithHexColor(number);
}

static std::optional<UIFont> markupFont(const QString &value)
{
    static const QString namePrefix = QStringLiteral("UIFont.");
    return value.startsWith(namePrefix) ? fontNamed(value.mid(namePrefix.size())) : std::nullopt;
}

static void applyFontElement(RZMarkupAttributes &style, const QXmlStreamAttributes &attributes)
{
    if (const auto color = markupColor(attributes.value("color").toString()))
        style.setForegroundColor(color);
    if (const auto font = markupFont(attributes.value("font").toString()))
        style.setFont(font);
    // Must come last: it applies the face and size to the font set above, and it also gives that
    // font the inherited bold and italic, which setFont() doesn't do. Missing attributes arrive as
    // an empty name and a size of 0.
    style.setFontWithName(attributes.value("face").toString(), attributes.value("size").toDouble());
}

static RZMarkupAttributes within(const RZMarkupAttributes &outer, const QXmlStreamReader &element)
{
    // An unknown element returns this copy unchanged, and it is still pushed so that its end tag
    // has something to pop.
    RZMarkupAttributes style = outer;
    if (element.name() == QLatin1String("b"))
        style.setBold(true);
    else if (element.name() == QLatin1String("i"))
        style.setItalic(true);
    else if (element.name() == QLatin1String("font"))
        applyFontElement(style, element.attributes());
    else if (element.name() == QLatin1String("a") && element.attributes().hasAttribute("href"))
        style.setLink(element.attributes().value("href").toString());
    return style;
}

// The XML reader drops the text immediately before a stray "&" or "<".
static QString withoutStrayCharacters(const QString &markup)
{
    // Matches an ampersand that begins no predefined or numeric entity, and a "<" that can't begin
    // a tag. "Fish & chips" is therefore cut to "Fish ".
    static const QRegularExpression stray(
        QStringLiteral("&(?!(amp|lt|gt|quot|apos|#[0-9]+|#x[0-9a-fA-F]+);)|<(?![\\w/!?])"));
    // Without a match the index is -1, and left() returns the whole string for a negative length.
    return markup.left(markup.indexOf(stray));
}

AttributedString RZAttributedStringProvider::attributedStringForTag(const QString &markup,
                                                                    const TextAttributes &defaultAttributes)
{
    AttributedString result;
    // The first style is never popped, since the reader reports an end only for an element it has
    // started, so back() is always valid.
    std::vector<RZMarkupAttributes> styles = {RZMarkupAttributes(defaultAttributes)};
    const auto append = [&](const QString &text) { result.append({text, styles.back().attributes()}); };
    // XML requires a single root element, while markup may be plain text or several elements side
    // by side.
    QXmlStreamReader reader("<xml>" + withoutStrayCharacters(markup) + "</xml>");
    reader.setNamespaceProcessing(false);
    // An error also ends the loop, and the text appended before it is kept.
    while (!reader.atEnd()) {
        const QXmlStreamReader::TokenType token = reader.readNext();
        // A break pushes no style at its start, so its end must not pop one.
        const bool isBreak = reader.name() == QLatin1String("br");
        if (token == QXmlStreamReader::Characters)
            append(reader.text().toString());
        else if (token == QXmlStreamReader::StartElement && isBreak)
            append("\n");
        else if (token == QXmlStreamReader::StartElement)
            styles.push_back(within(styles.back(), reader));
        else if (token == QXmlStreamReader::EndElement && !isBreak)
            styles.pop_back();
    }
    return result;
}

AttributedString RZAttributedStringProvider::attributedStringForTag(const QString &markup,
                                                                    const std::optional<UIFont> &font)
{
    return attributedStringForTag(markup, TextAttributes{.font = font});
}

QString RZAttributedStringProvider::escapeString(const QString &text)
{
    QString escaped;
    escaped.reserve(text.size());
    for (const QChar character : text) {
        switch (character.unicode()) {
        case '<': escaped += "&lt;"; break;
        case '>': escaped += "&gt;"; break;
        case '&': escaped += "&amp;"; break;
        // XML predefines no name for the percent sign, so it is written as a character code.
        case '%': escaped += "&#37;"; break;
        case '"': escaped += "&quot;"; break;
        case '\'': escaped += "&apos;"; break;
        default: escaped += character;
        }
    }
    return escaped;
}

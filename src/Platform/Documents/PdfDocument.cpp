/*
 * Lays out HTML with Qt and prints it as a PDF into memory. Before printing, keepTextCopyable()
 * turns off shaping wherever the script can do without it. That step has to follow setHtml(),
 * which replaces the contents together with their formats.
 */
#include "Platform/Documents/PdfDocument.h"

#include "Platform/Text/FontBook.h"

#include <QBuffer>
#include <QPdfWriter>
#include <QRegularExpression>
#include <QTextBlock>
#include <QTextCursor>
#include <QTextDocument>

// Shaping joins letters and mirrors brackets.
static bool needsShaping(const QString &text, Qt::LayoutDirection direction)
{
    using enum QChar::Script;
    return !std::ranges::all_of(text, [direction](QChar character) {
        if (direction == Qt::RightToLeft && character.hasMirrored())
            return false;
        // Digits and spaces count as Script_Common, so a price alone doesn't force shaping.
        const QChar::Script script = character.script();
        return script == Script_Common || script == Script_Latin || script == Script_Greek || script == Script_Cyrillic
            || script == Script_Han || script == Script_Hiragana || script == Script_Katakana;
    });
}

// Next to digits and capitals, the typeface has other colons, plus signs and brackets, which a PDF reader can't copy.
static void keepTextCopyable(QTextDocument &document, Qt::LayoutDirection direction)
{
    // A number needs at least two digits: 12:30 and +44 20 match, a single 7 doesn't.
    static const QRegularExpression everything(".+"), number("\\+?\\d[\\d:+ ]*\\d");
    QTextCharFormat plain;
    plain.setFontStyleStrategy(QFont::PreferNoShaping);
    for (QTextBlock paragraph = document.begin(); paragraph.isValid(); paragraph = paragraph.next()) {
        const QString text = paragraph.text();
        // One character that needs shaping, such as an Arabic letter, keeps it for the whole
        // paragraph except the numbers.
        for (auto parts = (needsShaping(text, direction) ? number : everything).globalMatch(text); parts.hasNext();) {
            const QRegularExpressionMatch part = parts.next();
            QTextCursor cursor(paragraph);
            // Matches count from the start of the paragraph, but cursors from the start of the
            // document.
            cursor.setPosition(paragraph.position() + int(part.capturedStart()));
            cursor.setPosition(paragraph.position() + int(part.capturedEnd()), QTextCursor::KeepAnchor);
            // Merging leaves the other properties, such as bold, as they are.
            cursor.mergeCharFormat(plain);
        }
    }
}

QByteArray pdfFromHtml(const QString &title, const QString &html, Qt::LayoutDirection direction)
{
    QTextDocument document;
    QTextOption paragraphs;
    paragraphs.setTextDirection(direction);
    document.setDefaultTextOption(paragraphs);
    constexpr int size = 10;
    QFont font = FontBook::qtFont(UIFont::systemFont(size)); // with the ideographs of the current language
    // Replaces the size from qtFont(), so that the text has 10 points on paper.
    font.setPointSize(size);
    document.setDefaultFont(font);
    document.setHtml(html);
    keepTextCopyable(document, direction);

    QBuffer file;
    file.open(QIODevice::WriteOnly);
    QPdfWriter writer(&file);
    writer.setTitle(title);
    writer.setPageSize(QPageSize::A4);
    writer.setPageMargins({}); // the document adds its own
    document.print(&writer);
    // print() has ended its painter by now, so the buffer holds the complete PDF.
    return file.data();
}

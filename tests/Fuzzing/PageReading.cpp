/*
 * Takes a page through its forms, the document and the view, in this order because the document
 * shows the HTML that the used forms return, and judges only how deeply the tables are nested.
 */
#include "Fuzzing/Readers.h"

#include "Platform/Web/WebDocument.h"
#include "Platform/Web/WebForms.h"
#include "Platform/Web/WebPageView.h"

#include <QTextTable>

namespace {

const QUrl address = QUrl(QStringLiteral("https://servers.test/stays/page.html"));

WebForms useForms(const QString &html)
{
    WebForms forms(html);
    for (size_t field = 0; field < forms.fields().size(); ++field) {
        forms.choose(field);
        forms.submission(field, address);
    }
    forms.setInput(forms.input());
    return forms;
}

int levelsOfTables(const QTextFrame &frame)
{
    int levels = 0;
    // Only tables add a level, but other frames are searched too: a table in a plain frame in a
    // table gives 2, and the deepest branch counts.
    for (const QTextFrame *child : frame.childFrames())
        levels = std::max(levels, levelsOfTables(*child) + (qobject_cast<const QTextTable *>(child) ? 1 : 0));
    return levels;
}

} // namespace

bool canReadPage(const QByteArray &page)
{
    const auto document = std::make_shared<WebDocument>(WebDocument::Callbacks{[] {}, [] {}});
    document->show(useForms(QString::fromUtf8(page)).htmlWithPlaceholders(), address);
    document->layOut(320);
    document->topOf("top");
    document->imageFrames();
    std::make_shared<WebPageView>([](const QString &) {})->show(document->text());
    constexpr int mostLevels = 12; // the time doubles with each
    return levelsOfTables(*document->text().rootFrame()) <= mostLevels;
}

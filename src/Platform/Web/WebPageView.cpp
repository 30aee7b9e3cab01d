/*
 * Paints a laid-out document and covers it with views: one for each paragraph that isn't blank,
 * and in it a control for each line of a link. show() builds new paragraphs every time, but reuses
 * the controls of links whose address occurs again. For this, the links_ of the previous call
 * become the pool from which addLink() takes controls before it makes new ones. The document isn't
 * owned, so it has to stay alive for as long as the view may paint it.
 */
#include "Platform/Web/WebPageView.h"

#include "Platform/Controls/UIControl.h"
#include "Platform/Text/JapanesePhrases.h"

#include <QAbstractTextDocumentLayout>
#include <QTextBlock>
#include <QTextDocument>

namespace {

// One line of a link.
class WebLink : public UIControl
{
public:
    using UIControl::UIControl;

protected:
    void stateChanged() override { setBackgroundColor(isHighlighted() ? QColor(0, 0, 0, 26) : Qt::transparent); }
    unsigned defaultAccessibilityTraits() const override { return TraitLink; }
};

} // namespace

struct WebPageView::LinkRun
{
    QString address, text;
    int start, end; // in the paragraph
};

// A link that contains bold text consists of several fragments.
std::vector<WebPageView::LinkRun> WebPageView::linksIn(const QTextBlock &block)
{
    std::vector<LinkRun> links;
    for (auto part = block.begin(); !part.atEnd(); ++part) {
        const QTextFragment fragment = part.fragment();
        const QString address = fragment.charFormat().anchorHref();
        // Fragments count from the start of the document, but the lines of a layout from the start
        // of the paragraph. Word joiners still count here and are removed from the spoken text
        // only.
        const int start = fragment.position() - block.position(), end = start + fragment.length();
        const QString text = fragment.text().remove(wordJoiner);
        if (address.isEmpty())
            continue;
        // If "now" is bold in the link "Buy now", the fragments 0 to 4 and 4 to 7 become one run
        // from 0 to 7. Links to the same address with text between them stay separate.
        if (!links.empty() && links.back().end == start && links.back().address == address) {
            links.back().end = end;
            links.back().text += text;
        } else {
            links.push_back({address, text, start, end});
        }
    }
    return links;
}

void WebPageView::show(const QTextDocument &text)
{
    text_ = &text;
    setFrame({QPointF(), text.size()});
    const auto formerParagraphs = subviews();
    Links formerLinks = std::exchange(links_, {});
    for (QTextBlock block = text.begin(); block.isValid(); block = block.next()) {
        if (!block.text().trimmed().isEmpty())
            addParagraph(block, formerLinks);
    }
    // Removed last, so that a reused control gets its new paragraph while the old one is still in
    // the view.
    for (const auto &paragraph : formerParagraphs)
        paragraph->removeFromSuperview();
    setNeedsDisplay();
}

void WebPageView::addParagraph(const QTextBlock &block, Links &former)
{
    const QRectF place = text_->documentLayout()->blockBoundingRect(block);
    const auto paragraph = std::make_shared<UIView>(place);
    const QString text = block.text().remove(QChar::ObjectReplacementCharacter).remove(wordJoiner).trimmed();
    const std::vector<LinkRun> links = linksIn(block);
    // A paragraph that is just one link leaves accessibility to the link, or the same text would
    // be read twice.
    const bool isOneLink = links.size() == 1 && links.front().text.trimmed() == text;
    paragraph->setIsAccessibilityElement(!isOneLink);
    paragraph->setAccessibilityLabel(isOneLink ? QString() : text);
    paragraph->setAccessibilityTraits(block.blockFormat().headingLevel() > 0 ? TraitHeader : TraitStaticText);
    addSubview(paragraph);
    int line = 0;
    for (const LinkRun &link : links)
        line = addLink(link, *block.layout(), line, *paragraph, former);
}

int WebPageView::addLink(const LinkRun &link, const QTextLayout &layout, int firstLine, UIView &paragraph,
                         Links &former)
{
    bool isFirst = true;
    int i = firstLine;
    for (; i < layout.lineCount() && layout.lineAt(i).textStart() < link.end; ++i) {
        const QTextLine line = layout.lineAt(i);
        const int start = std::max(link.start, line.textStart());
        const int end = std::min(link.end, line.textStart() + line.textLength());
        // The line ends before the link begins.
        if (start >= end)
            continue;
        // In right-to-left text the end lies to the left of the start, hence normalized().
        const QRectF area =
            QRectF(QPointF(line.cursorToX(start), line.y()), QPointF(line.cursorToX(end), line.y() + line.height()))
                .normalized();
        // Takes the first control with this address out of the pool, so repeated links are matched
        // in the order of the text and none is used twice.
        const auto kept = former.extract(link.address);
        const auto control = kept ? kept.mapped() : makeLink(link.address);
        control->setFrame(area.translated(-layout.boundingRect().topLeft()));
        control->setAccessibilityLabel(link.text);
        // Only the first line's control is read out, with the text of the whole link.
        control->setAccessibilityElementsHidden(!std::exchange(isFirst, false));
        paragraph.addSubview(control);
        links_.emplace(link.address, control);
    }
    return std::max(firstLine, i - 1);
}

std::shared_ptr<UIControl> WebPageView::makeLink(const QString &address)
{
    auto link = std::make_shared<WebLink>();
    link->onTap([this, address] { follow_(address); });
    return link;
}

void WebPageView::drawRect(QPainter &painter, const QRectF &rect)
{
    if (!text_)
        return;
    QAbstractTextDocumentLayout::PaintContext context;
    context.clip = rect;
    // Otherwise text without a colour of its own would follow the application's palette, which can
    // be light.
    context.palette.setColor(QPalette::Text, Qt::black);
    text_->documentLayout()->draw(&painter, context);
}

#pragma once

#include "Platform/Views/UIView.h"

class QTextBlock;
class QTextDocument;
class QTextLayout;

// Paints a page. Its paragraphs are accessibility elements and its links are controls.
class WebPageView : public UIView
{
public:
    using Follow = std::function<void(const QString &link)>;

    explicit WebPageView(Follow follow) : follow_(std::move(follow)) {}

    // Shows a laid-out document and resizes the view to fit it.
    void show(const QTextDocument &text);

    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    struct LinkRun;
    static std::vector<LinkRun> linksIn(const QTextBlock &block);

    void addParagraph(const QTextBlock &block);
    // The links come in the order of the text. Returns the line on which this one ends.
    int addLink(const LinkRun &link, const QTextLayout &layout, int firstLine, UIView &paragraph);

    const Follow follow_;
    const QTextDocument *text_ = nullptr;
};

#pragma once

#include "Platform/Views/UIView.h"

class QTextBlock;
class QTextDocument;
class QTextLayout;

// Paints the text of a page. Its paragraphs can be read one by one, its links pressed.
class WebPageView : public UIView
{
public:
    using Follow = std::function<void(const QString &link)>;

    explicit WebPageView(Follow follow) : follow_(std::move(follow)) {}

    // The text has been laid out; the view becomes as large.
    void show(const QTextDocument &text);

    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    struct LinkRun;
    static std::vector<LinkRun> linksIn(const QTextBlock &block);

    void addParagraph(const QTextBlock &block);
    void addLink(const LinkRun &link, const QTextLayout &layout, UIView &paragraph);

    const Follow follow_;
    const QTextDocument *text_ = nullptr;
};

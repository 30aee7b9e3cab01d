#pragma once

#include "Platform/Views/UIView.h"

#include <map>

class QTextBlock;
class QTextDocument;
class QTextLayout;
class UIControl;

// Paints a page. Its paragraphs are accessibility elements and its links are controls.
class WebPageView : public UIView
{
public:
    using Follow = std::function<void(const QString &link)>;

    explicit WebPageView(Follow follow) : follow_(std::move(follow)) {}

    // Shows a laid-out document and resizes the view to fit it. Links that it still has keep a touch and the focus.
    void show(const QTextDocument &text);
    // Before another page is shown, which may have a link to the same address.
    void forgetLinks() { links_.clear(); }

    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    using Links = std::multimap<QString, std::shared_ptr<UIControl>>; // by address, in the order of the text
    struct LinkRun;
    static std::vector<LinkRun> linksIn(const QTextBlock &block);

    void addParagraph(const QTextBlock &block, Links &former);
    // The links come in the order of the text. Returns the line on which this one ends.
    int addLink(const LinkRun &link, const QTextLayout &layout, int firstLine, UIView &paragraph, Links &former);
    std::shared_ptr<UIControl> makeLink(const QString &address);

    const Follow follow_;
    const QTextDocument *text_ = nullptr;
    Links links_;
};

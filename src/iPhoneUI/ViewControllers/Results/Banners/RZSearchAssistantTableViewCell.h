#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class UIButton;

// A self-sizing card with a suggestion to accept or decline.
class RZSearchAssistantTableViewCell : public SSVTableViewCell
{
public:
    explicit RZSearchAssistantTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                            const QString &reuseIdentifier = {});
    const Fields &fields() const override;

    // An empty header takes no space.
    void setHeaderText(const QString &text);
    void setTitleText(const QString &text);
    void setSubtitleText(const QString &text);
    void setYesText(const QString &text);
    void setNoText(const QString &text);

    void setApplyBlock(std::function<void()> block) { applyBlock_ = std::move(block); }
    void setNopeBlock(std::function<void()> block) { nopeBlock_ = std::move(block); }

protected:
    // The subclass calls load().
    RZSearchAssistantTableViewCell(const QString &componentName, UITableViewCellStyle style,
                                   const QString &reuseIdentifier);
    void load();
    // The picture, which may be null, precedes the header.
    std::shared_ptr<UIView> makeCard(const std::shared_ptr<UIView> &picture);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout() { return makeCard(nullptr); }

    std::shared_ptr<UILabel> headerLabel_, titleLabel_, subtitleLabel_;
    std::shared_ptr<UIButton> yesButton_, noButton_;
    std::shared_ptr<UIView> header_, whiteContentView_; // the header label with its picture
    std::function<void()> applyBlock_, nopeBlock_;
};

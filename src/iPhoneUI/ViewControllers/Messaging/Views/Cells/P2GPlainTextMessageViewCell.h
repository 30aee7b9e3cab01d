#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageBaseTableViewCell.h"

class P2GMessageCellDelegate
{
public:
    virtual ~P2GMessageCellDelegate() = default;
    // The cell shows a spinner until its text changes or stopLoading() is called.
    virtual void messageCellTranslateMessage(UITableViewCell &cell, const std::shared_ptr<P2GMessage> &message) = 0;
};

// A message that the guest or the property wrote. One in another language can be translated.
class P2GPlainTextMessageViewCell : public P2GMessageBaseTableViewCell
{
public:
    P2GPlainTextMessageViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    // Whether translation is available for the text, whatever its language.
    static bool canTranslate(const P2GMessage &message);

    void setRow(const P2GMessageRow &row) override;
    void setTranslationDelegate(Weak<P2GMessageCellDelegate> delegate) { translationDelegate_ = std::move(delegate); }

    void startLoading();
    void stopLoading();

    void prepareForReuse() override;
    void layoutSubviews() override;

protected:
    void configureActionButton(UIButton &button) override;
    std::vector<UIMenuItem> menuItems() override;

private:
    void translate(const QString &action, int goal);

    Weak<P2GMessageCellDelegate> translationDelegate_;
    const std::shared_ptr<UIActivityIndicatorView> loader_;
};

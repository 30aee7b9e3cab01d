#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Feedback/RZFeedbackTableViewCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/MessageThreadRows.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GPlainTextMessageViewCell.h"

inline const QString MessagingFeedbackKey = QStringLiteral("MessagingFeedbackKey");

// What the guest does in the rows of a thread.
class P2GMessageThreadDataSourceDelegate
{
public:
    virtual ~P2GMessageThreadDataSourceDelegate() = default;
    virtual void errorButtonPressedForMessage(const std::shared_ptr<P2GLocalEntity> &message) = 0;
    // `question` is the text with the charge that the guest has read.
    virtual void saveAcceptDeclineCostDecision(bool accepted, qint64 requestIdentifier, const QString &question) = 0;
    virtual void translateMessage(const std::shared_ptr<P2GMessage> &message) = 0;
    virtual void feedbackGiven(RZFeedbackTableViewCell &cell, bool isUseful) = 0;
};

// The rows of a message thread. A second section asks whether messages are useful, until the guest has answered once.
class P2GMessageThreadDataSource : public Object,
                                   public UITableViewDataSource,
                                   public P2GMessageCellDelegate,
                                   public RZFeedbackCellDelegate
{
public:
    P2GMessageThreadDataSource(const std::shared_ptr<P2GMessageThreadViewModel> &viewModel,
                               Weak<P2GMessageThreadDataSourceDelegate> delegate);

    static void registerReusableViewsWithTableView(UITableView &table);
    // Shown until a sender's own picture has loaded.
    void setDefaultAvatarImage(const UIImage &image) { defaultAvatarImage_ = image; }
    void setAverageResponseTimeString(const QString &text) { rows_.setAverageResponseTimeString(text); }

    int expectedNumberOfSections() const { return showsFeedbackCell() ? 2 : 1; }
    // Null for other rows.
    std::shared_ptr<P2GEntity> entityAtIndexPath(const IndexPath &path) const;
    double preferredHeightForRowAtIndexPath(const IndexPath &path, double cellWidth) const;
    // Returns false if the row needs a cell of another class.
    bool refreshCell(UITableViewCell &cell, const IndexPath &path);
    bool canTranslateRow(const IndexPath &path) const;

    int numberOfSectionsInTableView(UITableView &) override { return expectedNumberOfSections(); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    bool showsFeedbackCell() const;
    const QString &reuseIdentifierForRow(const IndexPath &path) const;
    void configureMessageCell(P2GMessageBaseTableViewCell &cell, int index);
    void configureSendingProgressCell(UITableViewCell &cell, int index);
    void showAvatar(P2GMessageBaseTableViewCell &cell) const;

    void messageCellTranslateMessage(UITableViewCell &, const std::shared_ptr<P2GMessage> &message) override;
    void feedbackCellIsUseful(RZFeedbackTableViewCell &cell, bool isUseful) override;

    const std::shared_ptr<P2GMessageThreadViewModel> viewModel_;
    const Weak<P2GMessageThreadDataSourceDelegate> delegate_;
    MessageThreadRows rows_;
    UIImage defaultAvatarImage_;
};

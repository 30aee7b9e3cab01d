#pragma once

#include <QVariant>

#include <memory>
#include <string>
#include <vector>

class CALayer;

// A separate timeline for interactive animations. It stays paused until it is run forwards or backwards.
class AnimationPace
{
public:
    AnimationPace();
    ~AnimationPace();

    // Animations started in this scope use the pace.
    class Use
    {
    public:
        explicit Use(std::shared_ptr<AnimationPace> pace);
        ~Use();
        Use(const Use &) = delete;

    private:
        std::shared_ptr<AnimationPace> outer_;
    };
    static const std::shared_ptr<AnimationPace> &current();

    double now() const;
    // The pace's time at the given time of the clock.
    double at(double time) const;
    bool isPaused() const { return speed_ == 0; }
    void pauseAt(double time);
    // 1 is normal speed, -1 is reverse.
    void run(double speed);

    // Restores the values from before the animations and ends them as unfinished.
    void undo();

private:
    friend class CALayer;

    struct Change;
    void remember(CALayer &layer, std::string_view key, QVariant value);

    std::vector<Change> changes_;
    double time_ = 0, since_ = 0;
    double speed_ = 0;
};

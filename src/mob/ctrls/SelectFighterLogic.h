#pragma once
#include "mob/utils/MsgType.h"

class ILANCtrl;
class LoadingState;
class SelectFighterStage;

/// Keeps the select and loading screens of two devices together. This is what both do alike: each player picks on his own
/// device and tells the other, and each device tells when it has loaded.
class SelectFighterLogic {
public:
    virtual ~SelectFighterLogic();
    /// A message that does not fit the screen, or names what does not exist, changes nothing.
    void receiveSelect(const Value& message);

protected:
    SelectFighterLogic(ILANCtrl& peer, int peerSide);

    /// Any message but the other's picks.
    virtual void receive(const ListMessage& message) = 0;
    /// One of the two has picked, or this device has loaded.
    virtual void progressed() {}
    void send(int kind, Value::List fields = {});

    /// Each is null while another screen shows.
    static SelectFighterStage* selectScreen();
    static LoadingState* loadingScreen();
    static bool bothHavePicked();

    /// An empty id is sent as null.
    static Value::List toValues(const std::vector<std::string>& ids);
    /// Three ids, empty where the mode has no pick; nothing unless a player could have picked them.
    static std::optional<std::vector<std::string>> readPicks(std::span<const Value> ids);

private:
    void showPeersPicks();

    ILANCtrl& peer_;
    const int peerSide_;
    std::optional<std::vector<std::string>> peersPicks_;        ///< they wait while the grid flies in
};
